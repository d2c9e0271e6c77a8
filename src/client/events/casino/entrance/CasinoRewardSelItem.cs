/*
 * Shows the prizes of a quest's gold, silver and bronze wheels, one wheel at a time, with the
 * clear time each asks for. Initialize builds the rows and loads the logos, and must run before
 * ChangeRewardData. A new quest starts on gold, and the three buttons switch wheels; both ways end
 * in SetDispData, which redraws buttons, condition and rows from _currentQuest.
 */
using static Veylorn.daCasino;

namespace Veylorn;

/// <summary>One quest's page of prizes: which time wins which wheel, and what lies on it.</summary>
public sealed class CasinoRewardSelItem : Component
{
    const int IconNum = 8;
    const string SpriteButtonSelected = "Com_Button01_Normal02", SpriteButtonIdle = "Com_Button01_Normal06";

    [Ui] Picture[] _rouletteTypeLogos;
    [Ui] SceneObject[] _rouletteTitle;
    [Ui] Button _backButton, _goldButton, _silverButton, _bronzeButton;
    [Ui] SceneObject _nullQuestInfo;
    [Ui] Label _txtQuestName, _txtQuestLv, _txtRouletteCondition;
    [Ui] Grid _rewardGrid;

    CasinoPrizeRow[] _rows = [];
    Action? _closeCallback;
    QuestDigest? _currentQuest;

    public static CasinoRewardSelItem Create(SceneObject parent) =>
        Resources.Instantiate<CasinoRewardSelItem>("2D/Prefab/NetEvent/Casino/Panel_RoulletCheck", parent)!;

    public static string GetRouletteLogTextureName(TARouletteType kind) => kind switch
    {
        TARouletteType.Gold => "Logo_RouletteGold",
        TARouletteType.Silver => "Logo_RouletteSilver",
        _ => "Logo_RouletteBronze",
    };

    public void Initialize(Action closeCallback)
    {
        _closeCallback = closeCallback;
        _rows = CasinoPrizeRow.CreateAll(_rewardGrid, IconNum);
        // A logo's place in the array is cast to TARouletteType, so the order set in the prefab
        // must follow the enum's numbers.
        foreach (var (kind, logo) in _rouletteTypeLogos.Index())
            logo.LoadTextureFromBundle(CasinoUtil.Folder, GetRouletteLogTextureName((TARouletteType)kind), Object);
    }

    public void ChangeRewardData(QuestDigest? quest)
    {
        // Without rows, before Initialize, the quest is ignored and not kept for later.
        if (_rows.Length > 0)
            SetQuestData(quest);
    }

    void SetQuestData(QuestDigest? quest)
    {
        (_currentQuest, _nullQuestInfo.Active) = (quest, quest is not null);
        (_txtQuestName.Text, _txtQuestLv.Text) = (quest is { isRouteQuest: true } ? "路途戰鬥" : quest?.name ?? "", $"{quest?.difficulty}");
        // Without this reset, the rows of the previous quest would stay on show under the new
        // name.
        ResetDispData();
    }

    void ResetDispData() => SetDispData(RouletteType.ROULETTE_TYPE_GOLD);
    void OnClickRouletteGold() => Choose(RouletteType.ROULETTE_TYPE_GOLD);
    void OnClickRouletteSilver() => Choose(RouletteType.ROULETTE_TYPE_SILVER);
    void OnClickRouletteBronze() => Choose(RouletteType.ROULETTE_TYPE_BRONZE);

    void Choose(RouletteType kind)
    {
        Sfx.Play("SE_TOUCH");
        SetDispData(kind);
    }

    void OnTapClose()
    {
        // Turned off before the callback, so a second tap can't close twice.
        _backButton.IsEnabled = false;
        _closeCallback?.Invoke();
    }

    void SetDispData(RouletteType kind)
    {
        // The order of this array must match both TARouletteType and _rouletteTitle, as the slot
        // number serves for all three. The chosen wheel's button is disabled, which gives it the
        // selected sprite and stops it being tapped again.
        foreach (var (slot, button) in new[] { _goldButton, _silverButton, _bronzeButton }.Index())
        {
            var isChosen = IsEqualRouletteType(kind, (TARouletteType)slot);
            (button.NormalSprite, button.DisabledSprite, button.IsEnabled) = (SpriteButtonIdle, SpriteButtonSelected, !isChosen);
            _rouletteTitle[slot].Active = isChosen;
        }
        var wheels = _currentQuest?.casino_reward ?? new();
        _txtRouletteCondition.Text = kind switch
        {
            RouletteType.ROULETTE_TYPE_GOLD => $"條件：{wheels.GoldRange}通關",
            RouletteType.ROULETTE_TYPE_SILVER => $"條件：{wheels.SilverRange}通關",
            _ => "條件：無",
        };
        // No quest, no reward data or no prizes for this wheel each end in an empty array, which
        // hides the rows. Prizes beyond the number of rows are not shown.
        var (rewards, pockets) = (wheels.Of(kind) ?? [], 0);
        foreach (var (index, row) in _rows.Index())
        {
            row.Object.Active = index < rewards.Length;
            if (row.Object.Active)
            {
                var reward = rewards[index];
                row.Show(reward, index, "張", pockets, reward.mass, reward.limited, reward.pay_out);
                // Adds up the pockets taken by the prizes before the next row: masses 3, 5 and 2
                // give the rows the starts 0, 3 and 8.
                pockets += reward.mass;
            }
        }
    }
}
