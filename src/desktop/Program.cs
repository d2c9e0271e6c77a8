namespace Veylorn.Desktop;

public static class Program
{
    const string Help = """
        ./play                                       starts the game
        ./play --preview Common/Panel_Common         shows one template from content/ui
               --shot out.png                        … as a picture instead
               --size 1280x720                       … in this size
        ./play --art 'Com_Button*' character:7015 --shot out.png
                                                     draws pictures side by side
        ./play --gallery                             tries out the windows that all screens share
        ./play --gallery message drum --shot FOLDER  … or photographs some of them
        """;

    public static void Main(string[] args)
    {
        var shot = Option(args, "--shot");
        var size = Array.ConvertAll((Option(args, "--size") ?? "1280x720").Split('x'), int.Parse);
        if (Option(args, "--preview") is { } path)
            Preview.Show(path, shot, size[0], size[1]);
        else if (args.Contains("--gallery"))
            Gallery.Show([.. args.SkipWhile(a => a != "--gallery").Skip(1).TakeWhile(a => !a.StartsWith("--"))], shot);
        else if (args.Contains("--art"))
            ArtSheet.Save(args.SkipWhile(a => a != "--art").Skip(1).TakeWhile(a => !a.StartsWith("--")), shot ?? "art.png");
        else
            Console.WriteLine(Help);
    }

    static string? Option(string[] args, string name)
    {
        var at = Array.IndexOf(args, name);
        return at >= 0 && at + 1 < args.Length ? args[at + 1] : null;
    }
}
