namespace Veylorn;

/// <summary>One prize of a wheel in a list: its pockets in the sector's colour, its name, and what is left of it.</summary>
public sealed class CasinoPrizeRow : Component
{
    static readonly Color ColorEx = new(0.882f, 0.894f, 0.294f), Dimmed = new(0.5f, 0.5f, 0.5f);

    static readonly Color[] ColorCover =
    [
        new(0.976f, 0.462f, 1), new(1, 0.368f, 0.368f), new(1, 0.584f, 0.058f), new(0.698f, 0.905f, 0.227f),
        new(0.227f, 0.839f, 0.458f), new(0.427f, 1, 1), new(0.152f, 0.541f, 1), new(0.705f, 0.235f, 1),
    ];

    [Ui] Sprite _rewardPlate, _rewardPlateItem, _rewardReward, _rewardLimited;
    [Ui] Label _rewardName, _rewardLimitedNum, _rewardTargetNum;
    [Ui] SceneObject _nullRewardLimitedInfo, _arrow, _frameEffect;
    [Ui] Tween _limitedPulse;

    public static CasinoPrizeRow[] CreateAll(Grid grid, int count)
    {
        CasinoPrizeRow[] rows = [.. Enumerable.Range(0, count).Select(_ => Resources.Instantiate<CasinoPrizeRow>("2D/Prefab/CasinoRoulette/PrizeRow", grid.Object)!)];
        grid.Reposition();
        return rows;
    }

    public static string IconOf(RewardData reward) => ItemTreasureBox.GetIconName(reward.type, reward.id, reward.val).iconName;

    /// <param name="before">The pockets of all earlier prizes.</param>
    public static string PocketText(int before, int count) => count == 1 ? $"{before + 1}" : $"{before + 1}-{before + count}";

    /// <param name="coinUnit">The word that coins are counted with.</param>
    public static string NameOf(RewardData reward, string coinUnit)
    {
        var (name, times) = (ItemTreasureBox.GetIconName(reward.type, reward.id, reward.val).itemName, reward.val > 1 ? $"×{reward.val}" : "");
        return (reward.type, (ItemCode)reward.id) switch
        {
            (TreasureKind.item, ItemCode.ARCANA_COIN or ItemCode.RAID_COIN or ItemCode.CASINO_COIN or ItemCode.GACHA_COIN) => reward.val + coinUnit,
            (TreasureKind.item, ItemCode.GOLD) => reward.val + name,
            (TreasureKind.chara_rf, _) => DataManager.chara.getReinforce(reward.id) is { } material
                ? $"{name}({ItemTreasureBox._jobTypeName.ElementAtOrDefault((int)material.jobtype)}){times}" : "",
            _ => name + times,
        };
    }

    public void Show(RewardData reward, int index, string coinUnit, int pocketsBefore, int pockets, int stock, int paidOut)
    {
        var isSoldOut = reward.limited > 0 && paidOut >= stock;
        var tint = isSoldOut ? Dimmed : Color.White;
        (_rewardReward.SpriteName, _rewardName.Text, _rewardTargetNum.Text) = (IconOf(reward), NameOf(reward, coinUnit), PocketText(pocketsBefore, pockets));
        _rewardPlate.Color = _rewardReward.Color = _rewardLimited.Color = tint;
        _rewardPlateItem.Color = (reward.hit ? ColorEx : ColorCover[index]) * tint;
        (_nullRewardLimitedInfo.Active, _rewardLimitedNum.Text) = (reward.limited > 0, $"{Math.Max(stock - paidOut, 0)}/{stock}");
        _limitedPulse.Enabled = !isSoldOut;
    }

    public void SetActive(bool isUnderPointer)
    {
        _rewardPlate.SpriteName = !isUnderPointer ? "ItemFrame" : _nullRewardLimitedInfo.Active ? "ItemFrameBActive" : "ItemFrameActive";
        (_arrow.Active, Object.LocalScale) = (isUnderPointer, isUnderPointer ? new(1.05f, 1.05f, 1) : new(1));
    }

    public void ShowWon(bool show) => _frameEffect.Active = show;
}
