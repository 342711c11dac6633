/**
 * Holds the HTML of the site's static pages and hands it out by slug. Pages whose wording doesn't
 * matter share one template that differs only in its heading, while the others have texts of their
 * own with varied markup: tables, figures, an embedded frame, nested blocks. The title goes into
 * the HTML as it stands, without escaping. All the texts are put together when the module loads,
 * so each must be defined above the table of pages that uses it.
 */
const POLICY = (title: string) => `
  <h1>${title}</h1>
  <p>This page holds for everybody who uses <a href="/pages/static/about/">our site and our app</a>.</p>
  <h3>What we ask of you</h3>
  <ol>
    <li>Read this page before your first order.</li>
    <li>Give us your name and your address as they are on your papers.</li>
    <li>Ask <a href="/pages/static/contacts/">our people</a> whenever something isn’t clear.</li>
  </ol>
  <h3>What you can expect of us</h3>
  <ul>
    <li>We answer within <b>two working days</b>.</li>
    <li>We tell you before anything here changes.</li>
  </ul>`;

/**
 * The table has a head, and its last row is a single cell spanning all 3 columns. Adding a column
 * means raising that `colspan` too. The link at the end uses a key of `PAGES` as the last part of
 * its path, so renaming that key affects this text.
 */
const RETURN_POLICY = `
  <h1>Return Policy</h1>
  <p>Most parts can be sent back. How long you have depends on why you return them.</p>
  <table>
    <thead><tr><th>Reason</th><th>Days</th><th>Who pays the way back</th></tr></thead>
    <tbody>
      <tr><td>The part came damaged</td><td>3</td><td>We do</td></tr>
      <tr><td>It is another part than you ordered</td><td>10</td><td>We do</td></tr>
      <tr><td>You don’t need it any more</td><td>10</td><td>You do</td></tr>
      <tr><td colspan="3">Oils, fluids and electronic parts can’t be returned once they are open.</td></tr>
    </tbody>
  </table>
  <h3>How to pack a part</h3>
  <iframe src="/pages/static/packing/" width="560" height="315"></iframe>
  <p>See also the <a href="/pages/static/buyer_terms_and_conditions/">Buyers Policy</a>.</p>`;

/**
 * The only page with nested blocks that carry class names. Its table has neither a head nor header
 * cells: the first cell of a row names the second.
 */
const ABOUT = `
  <h1>About Us</h1>
  <div class="bee-block-1"><p class="text">We bring spare parts from all over India to your door.</p></div>
  <div>
    <div class="bee-block-2"><p class="name">9,000 sellers</p><p class="description">from Kochi to Srinagar</p></div>
    <div class="bee-block-2"><p class="name">40 makers</p><p class="description">of cars that drive here</p></div>
  </div>
  <ul><li>Every part is checked before it leaves.</li><li>Every seller is known to us.</li></ul>
  <table>
    <tr><td>Founded</td><td>2015</td></tr>
    <tr><td>Head office</td><td>Kochi, Kerala</td></tr>
  </table>`;

/**
 * Here the table sits inside a `figure`, and its header row is a plain row without `thead`, unlike
 * the one in the return policy.
 */
const ANTI_CORRUPTION_POLICY = `
  <h1>Anti-corruption Policy</h1>
  <p>Nobody who works with us takes or gives a bribe, whatever the figure.</p>
  <figure class="table">
    <table>
      <tr><th>Present</th><th>May be kept</th></tr>
      <tr><td>A calendar</td><td>Yes</td></tr>
      <tr><td>Money</td><td>Never</td></tr>
    </table>
  </figure>`;

/**
 * The widest table, with 6 columns. The profit is sales less costs and has to be kept in step by
 * hand: 410 - 395 = 15 and 455 - 431 = 24.
 */
const INVESTOR_RELATIONS = `
  <h1>Investor Relations</h1>
  <p>Results of the last quarters, in crores of rupees:</p>
  <table>
    <tr><th>Quarter</th><th>Sales</th><th>Costs</th><th>Profit</th><th>Orders</th><th>Sellers</th></tr>
    <tr><td>Q1</td><td>410</td><td>395</td><td>15</td><td>310,000</td><td>8,400</td></tr>
    <tr><td>Q2</td><td>455</td><td>431</td><td>24</td><td>342,000</td><td>8,900</td></tr>
  </table>
  <ul><li><a href="/pages/static/about/">About the company</a></li></ul>`;

/**
 * The paragraphs with `&nbsp;` hold no text but a non-breaking space, so they are not empty
 * elements and trimming the markup alone doesn't remove them.
 */
const SELLER_TERMS = `
  <h1>Seller Policy</h1>
  <p>&nbsp;</p>
  <p>Sellers send a part within two days of its order.</p>
  <p>&nbsp;</p>
  <p>What a buyer sends back is paid back within a week.</p>`;

/** The texts of the site's pages, as its editors have written them. */
const PAGES: Record<string, string> = {
  about: ABOUT,
  anti_corruption_policy: ANTI_CORRUPTION_POLICY,
  become_a_vendor_on_tarvel: POLICY('Become a Vendor'),
  buyer_terms_and_conditions: POLICY('Buyers Policy'),
  careers: POLICY('Careers'),
  contacts:
    '<p><b>Opening hours</b><br>Monday to Saturday, 9 am to 7 pm</p><p>Sellers write to <a href="mailto:sellers@tarvel.example">sellers@tarvel.example</a>.</p>',
  disclaimer: POLICY('Disclaimer'),
  investor_relations: INVESTOR_RELATIONS,
  'privacy-policy': POLICY('Privacy Policy'),
  'return-policy': RETURN_POLICY,
  seller_terms: SELLER_TERMS,
  'suppliers-relations': POLICY('Suppliers Relations'),
  support_phone_mobile: '<a href="tel:+911140000000">+91 11 4000 0000</a>',
  tarvel_api: POLICY('tarvel API Solution'),
  tarvel_discovery_program: POLICY('Discovery Points'),
  'terms-of-use': POLICY('Terms of Use'),
};

/**
 * The slug must match a key exactly, and the keys mix hyphens and underscores: 'return-policy'
 * gives a text, 'return_policy' gives undefined. Callers have to handle that case.
 */
export const pageText = (slug: string): string | undefined => PAGES[slug];
