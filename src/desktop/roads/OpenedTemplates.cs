using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>A folder with one list of templates for each leg of a road. Several runs add up in it, and a search tells which road opens what.</summary>
static class OpenedTemplates
{
    public static void Write(string folder, string leg)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllLines(Path.Combine(folder, leg + ".txt"), Templates.Used.Order(StringComparer.Ordinal));
    }

    public static void TellUnopened(string folder)
    {
        var opened = Directory.CreateDirectory(folder).EnumerateFiles("*.txt").SelectMany(static list => File.ReadLines(list.FullName));
        var unopened = Templates.Paths.Except(opened, StringComparer.OrdinalIgnoreCase).ToList();
        unopened.ForEach(Console.WriteLine);
        Console.WriteLine($"Nothing opened these {unopened.Count} of {Templates.Paths.Count()} templates");
    }
}
