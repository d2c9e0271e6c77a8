/*
 * Leads through the player's gains: ShowBoard works out the gold sums, then runs experience,
 * bonuses, gold and, after a change of level, the level-up panel, each ending before the next
 * begins. The sums have to be set first, for ShowBonuses reads _addGold and _bonusGold. Enter and
 * LetSee swap _onTap as the steps go by, so what a tap does depends on what is moving or resting
 * at the time. Gold from boxes stays out of these sums.
 */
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
    [Ui] SceneObject _stage, _board, _goals, _rankExpNote;
    [Ui] Label _expLabel, _expToNext, _addGoldLabel, _goldLabel, _bonusPercent;
    [Ui] Sprite _expGauge;
    /// <summary>
    /// Filled in the order of won in ShowBonuses, so it needs a slot for each of those three.
    /// </summary>
    [Ui] BonusSlot[] _bonuses;

    /// <summary>The player's experience as shown, and in the end. The level is the whole part.</summary>
    double _curExpRate, _tgtExpRate;

    /// <summary>What the battle brought before its bonuses, what they add, and what the player then has without the boxes.</summary>
    long _addGold, _bonusGold, _tgtGold;

    IEnumerator ShowBoard()
    {
        Enter(ResultDispState.ResultLogo, () => _resultPlate.SkipToEnd());
        _stage.Active = _resultPlate.Object.Active = true;
        yield return Wait.For(() => !_resultPlate.IsPlaying());

        var earning = _battleEarnings;
        // The cast comes before the product, so that it is worked out in 64 bits; a boost rate
        // below 1 counts as 1.
        _bonusGold = (long)earning.bonus_gold * Math.Max(1, BattleManager.BattleApBoostRate);
        // With 1,000 before, 1,900 now, 300 from boxes and 100 as bonus, the player's gold ends at
        // 1,600 here and the gain starts at 500.
        _tgtGold = earning.nowMoney - TreasureGold;
        ShowGained(_addGold = _tgtGold - earning.prevMoney - _bonusGold);
        ShowGold(_goldLabel, earning.prevMoney);
        yield return ShowPlayerExp();
        yield return ShowBonuses();
        Enter(ResultDispState.GoldUser);
        yield return CountGold(earning.prevMoney, _tgtGold, gold => ShowGold(_goldLabel, gold));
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
        (_curExpRate, _tgtExpRate) = (earning.prevLv + (double)earning.prevExpRate, earning.nowLv + (double)earning.nowExpRate);
        // Jumping to the target ends the loop below at its next check; the gauge then gets its end
        // value after the loop.
        Enter(ResultDispState.ExpUser, () => _curExpRate = _tgtExpRate);
        (_board.Active, _goals.Active, _expLabel.Text) = (true, earning.bonus is not null, $"獲得經驗值　+{earning.exp}");
        _rankExpNote.Active = HasExpBonus && DataManager.navigation.data?.exp_bonus?.rank_exp > 0;
        var rises = _curExpRate < _tgtExpRate;
        if (rises)
            Hud.Loop(ExpSound);
        // The speed is the whole distance per second, so the rise takes about one second; from
        // 12.75 to 13.25 the gauge fills, drops to 0 at level 13 and ends at a quarter.
        for (var speed = _tgtExpRate - _curExpRate; _curExpRate < _tgtExpRate; _curExpRate += speed * Time.Delta)
        {
            _expGauge.FillAmount = (float)(_curExpRate % 1);
            yield return null;
        }
        Hud.Stop(ExpSound);
        _expGauge.FillAmount = earning.nowExpRate;
        _expToNext.Text = earning.expToNext < 0 ? "[c][FFFF00]MAX[/c][-]" : $"還要 {earning.expToNext,5}";
        yield return LetSee(rises ? 1 : 0.5f);
    }

    IEnumerator ShowBonuses()
    {
        if (_battleEarnings.bonus is not { } bonus)
            yield break;
        Enter(ResultDispState.BonusUser, Hurry);
        bool[] won = [bonus.t, bonus.d, bonus.s];
        for (var i = 0; i < won.Length; i++)
        {
            var slot = _bonuses[i];
            (slot._won.Active, slot._missed.Active, slot._title.Color) = (won[i], !won[i], won[i] ? Color.White : MissedColor);
            if (won[i])
                Sfx.Play("SE_RESULT_BONUS");
            yield return Linger(i < won.Length - 1 ? 0.3f : 0.5f);
        }
        if (_bonusGold < 1 || _addGold < 1)
            yield break;
        // One goal gives 30%, two give 60%, and all three 100% rather than 90%.
        var count = won.Count(static goal => goal);
        (_bonusPercent.Text, _bonusPercent.Object.Active) = ($"{(count == won.Length ? PercentForAll : count * PercentPerBonus)}%UP!", true);
        Sfx.Play("SE_RESULT_BONUS_PERCENT");
        yield return Linger(0.5f);
        yield return CountGold(_addGold, _addGold + _bonusGold, ShowGained);
    }

    /// <summary>Takes about a second, and leaves another to read the sum.</summary>
    IEnumerator CountGold(long gold, long target, Action<long> show)
    {
        // The lambda and the loop share this parameter, so a tap moves the loop's own count to its
        // end.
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
        yield return LetSee(1);
    }
}
