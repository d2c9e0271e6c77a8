namespace Veylorn;

/// <summary>The window in which the player sorts and filters a card list.</summary>
[Unbuilt("all but the search word")]
public sealed partial class PanelSortFilter : Component
{
    public enum SearchWordType : sbyte { Chara, Skill, Denju, Ability, KAbility, WAbility, Max }

    /// <summary>A word, and where it is looked for.</summary>
    public readonly record struct SearchWordData(SearchWordType _type, string _word);

    public static readonly SearchWordData NullSearchWordData = new(SearchWordType.Chara, "");
}
