namespace Veylorn;

/// <summary>The game's main menu.</summary>
[Unbuilt("the menu")]
public sealed partial class PanelCommonMenu
{
    /// <summary>Whether the sortie can be entered now; if not, the message says why.</summary>
    public static bool IsAttendSortie(out string message)
    {
        var sortie = DataManager.sortie;
        message = !sortie.IsValidPlayerRank() ? $"『絆之大出擊』達成以下條件，\n即可解放。\n\n・玩家Rank{sortie.requiredPlayerRank}以上"
            : sortie.GetOpeningSortieInfo(DataManager.getServerTime()) is null ? "目前尚未開放。" : "";
        return message == "";
    }
}
