namespace Veylorn;

/// <summary>The screen of everything that has no screen of its own.</summary>
[Unbuilt("the screen")]
public sealed partial class PanelOption
{
    public enum OptionType
    {
        Scenario, DramaMovie, CharaList, Setting, Help, NameChange, WebLink, Inquiry, OfficialWeb, IssueID, PelridMemberCenter,
        Download, Top, Max, DebugAllCharaList,
    }

    /// <summary>The page that opens first.</summary>
    public static OptionType _initialPage = OptionType.Top;
}
