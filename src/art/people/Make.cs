namespace Veylorn.Art;

/// <summary>How a weapon is made, as the number at the end of its model's name says.</summary>
enum Make { Plain = 1, Heirloom, Honed, Written, Engraved, Legend }
