namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>How many formations a player can save, for quests and for the tower.</summary>
    public const int _maxPartySetNum = 20, _maxTowerPartySetNum = 20;
}
