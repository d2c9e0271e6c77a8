using System.Net;

namespace Veylorn.Server;

/// <summary>The pieces of which the server makes its pages.</summary>
public static class Html
{
    public static string Text(string text) => WebUtility.HtmlEncode(text);

    /// <summary>A value inside an address.</summary>
    public static string Escape(string text) => Uri.EscapeDataString(text);

    /// <summary>A button that tells the game to do something.</summary>
    public static string Command(string label, string command) => $"<p align=\"center\"><a class=\"button\" href=\"game:{Text(command)}\">{Text(label)}</a></p>";

    public static string Portrait(GameWorld world, int cid) =>
        $"<img src=\"/web/pictures/Card_Icon/cha_2d_icon_{cid:D5}\" alt=\"{Text(world.Characters[cid].name)}\" width=\"72\">";
}
