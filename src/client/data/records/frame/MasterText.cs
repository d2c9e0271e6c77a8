namespace Veylorn;

public static class MasterText
{
    /// <summary>Tables write a line break as a backslash and an n.</summary>
    public static string WithLineBreaks(this string text) => text.Replace(@"\n", "\n");
}
