namespace Veylorn;

/// <summary>The scene in which the player forms the tower's parties.</summary>
[Unbuilt("the scene itself")]
public sealed partial class SeqTowerParty : Component
{
    /// <summary>The party to show first; -1 for none.</summary>
    public static int _targetPartyIdx = -1;

    public static bool IsBeforeQuestEntry => _targetPartyIdx >= 0;
}
