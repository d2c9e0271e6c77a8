using System.Numerics;

namespace Veylorn;

/// <summary>A dropped treasure box.</summary>
public sealed class TreasureIcon : LootIcon
{
    /// <param name="callback">Learns the slot, the count and the raid flag when it has landed.</param>
    public void SetIcon(
        TreasureType type, int posIndex, int num, bool isRaid, bool deleteOnLanding, Action<int, int, bool>? callback, bool shake,
        Vector3 guiPos, bool forceQuestion)
    {
        var look = isRaid || forceQuestion ? 4 : type switch { TreasureType.Silver => 2, TreasureType.Gold => 3, _ => 1 };
        Place(guiPos, $"btl_gui_tresure_info_0{look}", deleteOnLanding, shake, () => callback?.Invoke(posIndex, num, isRaid));
    }
}
