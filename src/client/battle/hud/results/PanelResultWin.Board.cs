namespace Veylorn;

// The board with the player's own experience, the battle's bonuses and the gold.
public sealed partial class PanelResultWin
{
    /// <summary>One of the three goals.</summary>
    sealed class BonusSlot
    {
        public SceneObject _won, _missed;
        public Label _title;
    }

    const string ExpSound = "SE_EXP_UP", GoldSound = "SE_MONEY_COUNT";
    const int PercentPerBonus = 30, PercentForAll = 100;

    static readonly Color MissedColor = new(0.5f, 0.5f, 0.5f);

    [Ui] ClipPlayer _resultPlate;
    [Ui] SceneObject _board, _rankExpNote;
    [Ui] Label _expLabel, _expToNext, _addGoldLabel, _goldLabel, _bonusPercent;
    [Ui] Sprite _expGauge;
    [Ui] BonusSlot[] _bonuses;

    IEnumerator ShowBoard()
    {
        Enter(ResultDispState.ResultLogo, () => _resultPlate.SkipToEnd());
        _resultPlate.Object.Active = true;
        yield return Wait.For(() => !_resultPlate.IsPlaying());

        var earning = _battleEarnings;
        var bonusGold = (long)earning.bonus_gold * Math.Max(1, BattleManager.BattleApBoostRate);
        var gained = earning.nowMoney - earning.prevMoney - TreasureGold;
        ShowGained(gained - bonusGold);
        ShowGold(_goldLabel, earning.prevMoney);
        yield return ShowPlayerExp();
        yield return ShowBonuses(gained - bonusGold, bonusGold);
        Enter(ResultDispState.GoldUser);
        yield return CountGold(earning.prevMoney, earning.prevMoney + gained, gold => ShowGold(_goldLabel, gold));
        if (earning.prevLv == earning.nowLv)
            yield break;

        Enter(ResultDispState.LvUpUser);
        HideBoard();
        var panel = Templates.Create<PanelLvUpUser>("Common/Ver3/Panel_LvUpUser", Object)!;
        panel.SetLevelUpInfo(earning);
        yield return Await(panel);
    }

    void HideBoard() => _resultPlate.Object.Active = _board.Active = _rankExpNote.Active = false;
    void ShowGained(long gold) => _addGoldLabel.Text = $"獲得金幣　+{gold:#,0}G";
    static void ShowGold(Label label, long gold) => label.Text = $"{gold:#,0}G";

    IEnumerator ShowPlayerExp()
    {
        var earning = _battleEarnings;
        // The level is the whole part.
        var (rate, target) = (earning.prevLv + (double)earning.prevExpRate, earning.nowLv + (double)earning.nowExpRate);
        Enter(ResultDispState.ExpUser, () => rate = target);
        (_board.Active, _expLabel.Text) = (true, $"獲得經驗值　+{earning.exp}");
        _rankExpNote.Active = HasExpBonus && DataManager.navigation.data?.exp_bonus?.rank_exp > 0;
        var rises = rate < target;
        if (rises)
            Hud.Loop(ExpSound);
        for (var speed = target - rate; rate < target; rate += speed * Time.Delta)
        {
            _expGauge.FillAmount = (float)(rate % 1);
            yield return null;
        }
        Hud.Stop(ExpSound);
        _expGauge.FillAmount = earning.nowExpRate;
        _expToNext.Text = earning.expToNext < 0 ? "[c][FFFF00]MAX[/c][-]" : $"還要 {earning.expToNext,5}";
        _onTap = Hurry;
        yield return Linger(rises ? 1 : 0.5f);
    }

    IEnumerator ShowBonuses(long baseGold, long bonusGold)
    {
        Enter(ResultDispState.BonusUser, Hurry);
        var bonus = _battleEarnings.bonus ?? new();
        bool[] won = [bonus.t, bonus.d, bonus.s];
        for (var i = 0; i < won.Length; i++)
        {
            var slot = _bonuses[i];
            (slot._won.Active, slot._missed.Active, slot._title.Color) = (won[i], !won[i], won[i] ? Color.White : MissedColor);
            if (won[i])
                Hud.Play("SE_RESULT_BONUS");
            yield return Linger(i < won.Length - 1 ? 0.3f : 0.5f);
        }
        if (bonusGold < 1 || baseGold < 1)
            yield break;
        var count = won.Count(static goal => goal);
        (_bonusPercent.Text, _bonusPercent.Object.Active) = ($"{(count == won.Length ? PercentForAll : count * PercentPerBonus)}%UP!", true);
        Hud.Play("SE_RESULT_BONUS_PERCENT");
        yield return Linger(0.5f);
        yield return CountGold(baseGold, baseGold + bonusGold, ShowGained);
    }

    /// <summary>Takes about a second, and leaves another to read the sum.</summary>
    IEnumerator CountGold(long gold, long target, Action<long> show)
    {
        _onTap = () => gold = target;
        if (gold < target)
            Hud.Loop(GoldSound);
        for (float speed = target - gold; gold < target; gold = Hud.CountUp(gold, target, speed))
        {
            show(gold);
            yield return null;
        }
        show(target);
        Hud.Stop(GoldSound);
        _onTap = Hurry;
        yield return Linger(1);
    }
}
