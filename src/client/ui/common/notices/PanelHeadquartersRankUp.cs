/*
 * Announces a rise in the headquarters' rank and lists what it brought. SetInfo needs the rank and
 * the daily coin number from before the rise, because the home data already holds the new ones; it
 * builds the texts, starts the effect and waits for a tap. A tap in Display goes through
 * FinishWith, while the back key calls Finish directly; End sets the state that IsDone reports.
 */
using System.Text;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The headquarters have risen in rank. It ends itself.</summary>
public sealed class PanelHeadquartersRankUp : ScreenPresentation
{
    enum eState { Display, Info, Finish }

    [Ui] Label _textLevel, _textCenter, _textButtom;
    [Ui] SceneObject _nullEffectPos;

    eState _state;

    public override bool IsDone() => _state == eState.Finish;

    public void SetInfo(int prevRank, int prevDailyCoinNum)
    {
        var home = DataManager.headquarters.home;
        HeadquartersRankInfo.NextRankReward = home.next_rank_reward;
        _textLevel.Text = $"總部Rank {prevRank} → {green}{home.Rank}{end}";
        var text = new StringBuilder();
        if (home.diff_beloved_pt >= 1)
            text.Append("愛心表現的效果小幅提升！\n");
        // Told once.
        home.diff_beloved_pt = 0;
        if (home.daily_coin_num > prevDailyCoinNum)
            text.Append("室內裝飾幣的獲得量提升！\n");
        var rewards = home.rankup_reward ?? [];
        _textButtom.Object.Active = rewards.Length > 0;
        // Only the first reward is named: with three, the line shows that one and its amount,
        // followed by 等等.
        if (rewards is [{ reward: { } first }, ..])
            text.Append($"{green}{ItemTreasureBox.GetItemNameByItemDetail((TreasureKind)first.type, first.id)}×{first.val:#,##0}{end}{(rewards.Length > 1 ? "等等" : "")}獲得！");
        _textCenter.Text = text.Length > 0 ? text.ToString() : "\n--- 本次的Rank up沒有報酬 ---\n";
        ShowEffect(_nullEffectPos);
        AwaitTap();
    }

    protected override void OnStart() => Begin(LevelUpJingle, 4, music: 0);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (_state != eState.Finish && !FirstDesc.IsShowFirstDesc() && SequenceManager.PollBackButton())
            Finish();
    }

    protected override void OnTap()
    {
        // Once FinishWith has answered true the state is Info, and further taps do nothing here.
        if (_state == eState.Display && FinishWith(eFirstDescID.HEADQUARTERS_RANKUP, USER_FLAGS.READ_HEADQUARTERS_RANKUP))
            _state = eState.Info;
    }

    protected override void End()
    {
        _state = eState.Finish;
        Sfx.Play("SE_TOUCH");
        Object.Destroy();
    }
}
