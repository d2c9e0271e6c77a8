/*
 * Shows a prize of the wheel as a row and holds the rules for its icon, name and pocket numbers,
 * which the wheel uses in part too. CreateAll makes the rows, Show fills one from the prize and
 * its stock, and SetActive and ShowWon change only its marks while the wheel turns and after it
 * rests. Show must come before SetActive, which reads whether the prize is limited.
 */
namespace Veylorn;

/// <summary>One prize of a wheel in a list: its pockets in the sector's colour, its name, and what is left of it.</summary>
public sealed class CasinoPrizeRow : Component
{
    /// <summary>
    /// A limited prize leaves less room for its name, because its stock is shown as well.
    /// </summary>
    const int NameWidth = 160, NameWidthAlone = 216;

    static readonly Color ColorEx = new(0.882f, 0.894f, 0.294f), Dimmed = new(0.5f, 0.5f, 0.5f);

    /// <summary>By the prize's place in the list; the wheel's sectors have the same.</summary>
    public static readonly Color[] ColorCover =
    [
        new(0.93f, 0.5f, 0.66f), new(0.86f, 0.25f, 0.29f), new(0.96f, 0.58f, 0.31f), new(0.52f, 0.76f, 0.33f),
        new(0.18f, 0.66f, 0.63f), new(0.43f, 0.73f, 0.95f), new(0.24f, 0.45f, 0.84f), new(0.55f, 0.39f, 0.85f),
    ];

    [Ui] Sprite _rewardPlate, _rewardPlateItem, _rewardReward, _rewardLimited;
    [Ui] Label _rewardName, _rewardLimitedNum, _rewardTargetNum;
    [Ui] SceneObject _nullRewardLimitedInfo, _arrow, _frameEffect;
    [Ui] Tween _limitedPulse;

    public static CasinoPrizeRow[] CreateAll(Grid grid, int count)
    {
        // The rows are created at once, so that the grid is arranged a single time afterwards.
        CasinoPrizeRow[] rows = [.. Enumerable.Range(0, count).Select(_ => Resources.Instantiate<CasinoPrizeRow>("2D/Prefab/CasinoRoulette/PrizeRow", grid.Object)!)];
        grid.Reposition();
        return rows;
    }

    /// <summary>A material would otherwise have the same card as a character of its rarity.</summary>
    public static string IconOf(RewardData reward) =>
        reward.type == TreasureKind.chara_rf ? "Casino_Material" : ItemTreasureBox.GetIconName(reward.type, reward.id, reward.val).iconName;

    /// <param name="before">The pockets of all earlier prizes.</param>
    public static string PocketText(int before, int count) => count == 1 ? $"{before + 1}" : $"{before + 1}-{before + count}";

    /// <param name="coinUnit">The word that coins are counted with.</param>
    public static string NameOf(RewardData reward, string coinUnit)
    {
        // A single piece gets no number; three get "×3".
        var (name, times) = (ItemTreasureBox.GetIconName(reward.type, reward.id, reward.val).itemName, reward.val > 1 ? $"×{reward.val}" : "");
        // The kind is matched together with the code, since an id of another kind may have the
        // same number as a coin. Coins read "500枚" with that unit, gold puts the number before its
        // name, and a material without data has an empty name.
        return (reward.type, (ItemCode)reward.id) switch
        {
            (TreasureKind.item, ItemCode.ARCANA_COIN or ItemCode.RAID_COIN or ItemCode.CASINO_COIN or ItemCode.GACHA_COIN) => reward.val + coinUnit,
            (TreasureKind.item, ItemCode.GOLD) => reward.val + name,
            (TreasureKind.chara_rf, _) => DataManager.chara.getReinforce(reward.id) is { } material
                ? $"{name}({ItemTreasureBox._jobTypeName.ElementAtOrDefault((int)material.jobtype)}){times}" : "",
            _ => name + times,
        };
    }

    /// <summary>
    /// Seven pockets after seven earlier ones are shown as "8-14", a single one as "8".
    /// </summary>
    public void Show(RewardData reward, int index, string coinUnit, int pocketsBefore, int pockets, int stock, int paidOut)
    {
        // An unlimited prize can't sell out, whatever its stock says. A limited one with 5 of 5
        // paid out is dimmed and reads "0/5".
        var isSoldOut = reward.limited > 0 && paidOut >= stock;
        var tint = isSoldOut ? Dimmed : Color.White;
        (_rewardReward.SpriteName, _rewardName.Text, _rewardTargetNum.Text) = (IconOf(reward), NameOf(reward, coinUnit), PocketText(pocketsBefore, pockets));
        _rewardPlate.Color = _rewardReward.Color = _rewardLimited.Color = tint;
        // The tint multiplies the colour, so a sold-out prize keeps its hue at half the
        // brightness.
        _rewardPlateItem.Color = (reward.hit ? ColorEx : ColorCover[index]) * tint;
        (_nullRewardLimitedInfo.Active, _rewardLimitedNum.Text) = (reward.limited > 0, $"{Math.Max(stock - paidOut, 0)}/{stock}");
        _rewardName.Width = reward.limited > 0 ? NameWidth : NameWidthAlone;
        _limitedPulse.Enabled = !isSoldOut;
    }

    public void SetActive(bool isUnderPointer)
    {
        // The active frame has a second form for limited prizes.
        _rewardPlate.SpriteName = !isUnderPointer ? "ItemFrame" : _nullRewardLimitedInfo.Active ? "ItemFrameBActive" : "ItemFrameActive";
        (_arrow.Active, Object.LocalScale) = (isUnderPointer, isUnderPointer ? new(1.05f, 1.05f, 1) : new(1));
    }

    public void ShowWon(bool show) => _frameEffect.Active = show;
}
