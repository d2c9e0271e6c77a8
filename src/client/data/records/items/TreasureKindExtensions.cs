namespace Veylorn;

static class TreasureKindExtensions
{
    /// <summary>Characters, weapons and the materials of both come as cards.</summary>
    public static bool IsCard(this TreasureKind kind) => kind is TreasureKind.card or TreasureKind.chara_rf or TreasureKind.chara_lb
        or TreasureKind.weapon_rf or TreasureKind.weapon_ev;
}
