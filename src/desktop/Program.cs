/*
 * Picks a command by the words on the command line and runs it with them. Main first refuses
 * unknown options, then searches the table of commands, whose last entry starts the game. The same
 * two tables feed that check and the help, so a new option needs an entry in one of them before it
 * is accepted. Expected failures end as a message and the exit code 1.
 */
using Veylorn.Engine;

namespace Veylorn.Desktop;

public static class Program
{
    /// <param name="Option">The argument that asks for it; empty for the game itself.</param>
    sealed record Command(string Option, string Usage, string Help, Action<Arguments> Run);

    /// <summary>
    /// The order counts: the first entry whose option stands anywhere among the words is run, so
    /// "--wander 30 --art x" draws pictures. The entry with the empty option fits every call and
    /// must stay last. One with an empty help text works, but isn't listed.
    /// </summary>
    static readonly Command[] Commands =
    [
        new("--preview", "--preview Common/Panel_Common", "shows one template from content/ui", Preview.Show),
        new("--art", "--art 'Com_Button*' character:7015", "draws pictures side by side", ArtSheet.Save),
        new("--gallery", "--gallery message drum", "tries out the windows that all screens share, or some of them", Gallery.Show),
        new("--wander", "--wander 30", "plays 30 game minutes without a plan or a window, until something breaks", Wandering.Start),
        new("--battles", "--battles 500", "fights 500 random battles without a window, until something breaks", RandomBattles.Start),
        new("--week", "--week keen", "plays a new player's first seven evenings without a window, and tells who wins what", FirstWeek.Start),
        new("--strength", "--strength 510432", "finds how strong the enemies of a quest must be for its difficulty", StrengthFinder.Start),
        new("--wander-leg", "", "", Wandering.PlayLeg),
        new("--until", "--until title", "prints how long the game takes to its title, and ends", Game.UntilTitle),
        new("--road", "--road tests/roads/map", "plays a script, or a folder of them: tests/roads/README.md", Roads.Play),
        new("--leg", "", "", Roads.PlayLeg),
        new("--changes", "", "", ChangedPictures.Save),
        new("--help", "--help", "shows this", static _ => ShowHelp()),
        new("", "", "starts the game", Game.Play),
    ];

    /// <summary>
    /// These only make a word known and describe it; the commands read the values themselves. An
    /// option that the chosen command doesn't read passes the check and has no effect.
    /// </summary>
    static readonly (string Option, string Usage, string Help)[] Options =
    [
        ("--shot", "--shot out.png", "as a picture instead of a window"),
        ("--size", "--size 1280x720", "in this size"),
        ("--data", "--data FOLDER", "with the player's files in this folder"),
        ("--as", "--as veteran", "as a prepared player, such as beginner or veteran, with files of their own"),
        ("--seed", "--seed 7", "wandering or fighting another way"),
        ("--party", "--party 7015 1001", "finding a strength with these people"),
        ("--from", "--from 123", "fighting from that battle on"),
        ("--date", "--date 2027-03-01", "as if today were that day; a wanderer begins on it"),
        ("--faults", "--faults", "wandering while requests fail and answers come damaged, then with a sound server"),
        ("--blind", "--blind", "without a window"),
        ("--hurry", "--hurry", "at full speed; the window shows one frame for every three seconds"),
        ("--jobs", "--jobs 2", "with so many roads side by side"),
        ("--opened", "--opened FOLDER", "noting there which templates each road opens, and listing those that none did"),
    ];

    public static int Main(string[] args)
    {
        try
        {
            // The first word must be an option even without dashes: "title" alone is refused, but
            // passes in "--until title". Later words are checked only if they begin with "--".
            var options = Commands.Select(static c => c.Option).Concat(Options.Select(static o => o.Option));
            // A slip of the finger must not start the game.
            if (args.Where((word, at) => at == 0 || word.StartsWith("--", StringComparison.Ordinal)).Except(options).FirstOrDefault() is { } unknown)
                throw new ArgumentException($"There is no option {unknown}; ./play --help lists them");
            // Whoever writes templates sees each change without a build.
            if (Directory.Exists("content/ui"))
                Templates.Folder = Path.GetFullPath("content");
            // This always finds something, as the last entry fits whatever the words are.
            Array.Find(Commands, c => c.Option == "" || args.Contains(c.Option))!.Run(new(args));
            // A command can set this code to report a failure without throwing.
            return Environment.ExitCode;
        }
        catch (Exception e) when (e is StageException or ArgumentException or InvalidOperationException or InvalidDataException)
        {
            // For these kinds the message alone tells what to do; other exceptions go on with
            // their stack trace.
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static void ShowHelp()
    {
        // Backwards, so that the game itself, last in the table, is listed first. Usages are
        // padded to 38 characters to line up the help.
        foreach (var command in Commands.Reverse().Where(static command => command.Help != ""))
            Console.WriteLine($"./play {command.Usage,-38}{command.Help}");
        foreach (var (_, usage, help) in Options)
            Console.WriteLine($"  {usage,-19}… {help}");
        Console.WriteLine($"The player's files lie in {Game.Home}. A line \"address = https://…\" in server.ini there leads to a server elsewhere.");
    }
}
