/*
 * Holds the patterns that Band looks up by a role's What: Drums when the player is "drums", Chords
 * for what is not a melody, a held chord or another case of its own. A name such as "waltz" may
 * therefore stand in both tables and mean different things. The two are written differently: chord
 * figures are words with lengths, read by Line.Read, while drum lines have one character for each
 * half unit.
 */
namespace Veylorn.Art;

/// <summary>
/// What players do with a chord: digits are its tones upwards from the bass, "c" all of it together. Drums have a line each
/// in half units: "X" loud, "x" usual, "o" soft.
/// </summary>
static class Figures
{
    /// <summary>
    /// "hit" sounds at 0 and again at 5, after rests of 1 and 3 units. A figure needs at least one
    /// sign that sounds, because Band takes its length from the last of them. Names that
    /// Band.NotesOf handles itself, such as "roots" or "hold", would never be looked up here.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> Chords = new Dictionary<string, string>
    {
        ["roll"] = "0 2 3 4 5 4 3 2 0 2 4 5 6 5 4 3",
        ["rise"] = "0 2 3 4 5 6 5 4 0 2 3 5 6 7 6 4",
        ["ripple"] = "0/ 2/ 3/ 4/ 5/ 4/ 3/ 2/ 3/ 4/ 5/ 6/ 5/ 4/ 3/ 2/",
        ["sway"] = "0 2 3 4 3 2 0 2 4 5 4 2",
        ["swing"] = "0 2 4 3 4 2",
        ["waltz"] = "0- c- c-",
        ["after"] = ".- c- c-",
        ["off"] = ". c . c . c . c",
        ["back"] = ".- c- .- c-",
        ["strum"] = "c- . c c . c c c- . c c c . c",
        ["jig"] = "c- c c- c c- c c c c",
        ["pulse"] = "c c c c c c c c",
        ["drive"] = "c/ c/ c c/ c/ c c/ c/ c c c",
        ["gallop"] = "0 0/ 0/ 0 0/ 0/ 0 0/ 0/ 2 0",
        ["march"] = "0- 2- 0- 2-",
        ["walk"] = "0- 1- 2- 3- 4- 3- 2- 1-",
        ["stride"] = "0-- 0 2- 3- 0-- 0 2- 1 2",
        ["bounce"] = "0 . 2 . 0 . 2 3 0 . 2 . 3 . 2 .",
        ["beat"] = "0 0 0 0 0 0 0 0 0 0 0 0 0 0 2 3",
        ["rock"] = "0-- 2-- 3- 2",
        ["hit"] = "c . .-- c . .",
        ["tango"] = "0-- 0 3- 2-",
        ["lilt"] = "0-- 2-- 0-- 3- 2",
        ["spark"] = "5 . 4 . 6 . 4 . 5 . 6 . 7 . 5 .",
        ["drops"] = ".- 5- 4- 6-",
        ["motor"] = "0/ 3/ 2/ 3/ 0/ 3/ 2/ 3/ 0/ 3/ 2/ 3/ 4/ 3/ 2/ 3/",
        ["six"] = "0 2 3 2 4 3 0 2 4 3 5 3",
    };

    /// <summary>
    /// Each line repeats by itself from the start of the passage, so 16 signs (8 units) may stand
    /// beside 32, but none may be empty. Characters other than the three strokes are silent, and a
    /// drum's name must have a seat in the Orchestra. Soft strokes of all lines draw on one row of
    /// chances, so a changed "o" can alter which later ones are left out.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, (string Drum, string Line)[]> Drums = new Dictionary<string, (string, string)[]>
    {
        ["soft"] = [("shaker", "x.o.x.o.x.o.x.o.x.o.x.o.x.oox.o."), ("kick", "o.......o.......o.......o.....o.")],
        ["stroll"] = [("kick", "x.....o.x.......x.....o.x...o..."), ("block", "....o.......o..o....o.....o.o..."), ("shaker", "o.x.o.x.o.x.o.x.")],
        ["pop"] = [("kick", "x.....x.x.......x.....x.x.x....."), ("snare", "....x.......x..o....x..o....x..."), ("hat", "x.o.x.o.x.o.x.oo")],
        ["march"] = [("drum", "x..ox.x.x..ox.xx"), ("kick", "X.......x......."), ("crash", "................")],
        ["travel"] = [("taiko", "x.....o.x..o....x..o..o.x....oo."), ("tambourine", "....x.......x.......x.......x.o."), ("shaker", "o.x.o.x.o.x.o.x.")],
        ["fight"] = [("kick", "X..x..x.X..x....X..x..x.X.x..x.."), ("snare", "....X.......X..o....X..o....X..."), ("hat", "x.x.x.x.x.x.x.x."), ("taiko", "..............oo")],
        ["storm"] = [("taiko", "X..X..X.x.X.x.xx"), ("kick", "X.......X......."), ("snare", "....x..o....X..o"), ("hat", "xoxoxoxoxoxoxoxo")],
        ["doom"] = [("taiko", "X.....x.x......."), ("kick", "X..............."), ("tom", "..........x.x.o.")],
        ["gallop"] = [("kick", "X...x...X...x..."), ("drum", "x.xxx.xxx.xxx.xx"), ("tambourine", "....x.......x...")],
        ["waltz"] = [("kick", "x..........."), ("tambourine", "....o...o...")],
        ["jig"] = [("taiko", "x.....o....."), ("tambourine", "....o.....o."), ("shaker", "x.o.o.x.o.o.")],
        ["six"] = [("kick", "X.....x....."), ("snare", "......x...o."), ("hat", "x.o.o.x.o.o.")],
        ["party"] = [("kick", "x...x...x...x..."), ("clap", "....x.......x.......x.......x..x"), ("hat", "..x...x...x...x."), ("block", "x..x..x...x.x...")],
        ["tick"] = [("block", "x...o...o...o..."), ("hat", "..o...o...o...o.")],
        ["pulse"] = [("kick", "X...x...X...x..."), ("hat", "..x...x...x...xo")],
        ["heart"] = [("kick", "x..o............")],
    };

    /// <summary>What leads over to the next part, in its last half bar.</summary>
    public const string Turn = "o.x.x.xX";
}
