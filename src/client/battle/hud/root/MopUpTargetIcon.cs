/*
 * Dresses a LootIcon as a rare or normal token and, on landing, hands the type and number from
 * SetIcon to the callback, if any.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The token of an enemy that gives event points.</summary>
public sealed class MopUpTargetIcon : LootIcon
{
    public void SetIcon(Vector3 guiPos, TargetInfo.TargetType type, int num, bool deleteOnLanding, Action<TargetInfo.TargetType, int>? callback, bool shake) =>
        Place(guiPos, TargetInfo.IconOf(type == TargetInfo.TargetType.Rare), deleteOnLanding, shake, () => callback?.Invoke(type, num));

    protected override void TakeOff() => Sfx.Play("SE_KYUSHU_01");
}
