/*
 * Lists the completion rewards and lets the player claim those whose border is reached. Open
 * builds the rows from the store, and a tap on a claimable row runs Claim, which starts a routine
 * around Receive. Receive warns of a full present box, asks the server, plays the effects and
 * marks the row finished. While that runs, _isClaiming blocks closing, the help page and a second
 * claim.
 */
namespace Veylorn;

/// <summary>The rewards for so many complete biographies, each to be claimed once.</summary>
public sealed class PanelBiographiesRewardItem : DialogBase
{
    /// <summary>What the favour rewards answer in the same case.</summary>
    const int AlreadyReceivedOfFavor = 3902;

    [Ui] Grid _itemGrid;
    [Ui] ScrollView _scrollView;
    [Ui] Label _numberText;

    readonly List<BiographiesRewardItem> _itemList = [];
    Action? _claimed;
    PanelWebDialog? _webDialog;
    int _achievement;
    bool _isClaiming;

    bool IsDisplayWindow => IsPlayingTween || _webDialog || _isClaiming;

    static int Achievement => DataManager.user.player?.GetGroupExpansionLvAllMaxNum() ?? 0;

    public static PanelBiographiesRewardItem? Create(SceneObject parent) => Create<PanelBiographiesRewardItem>("2D/Prefab/Biographies/Panel_BiographiesRewardItem", parent);

    /// <summary>How many can be claimed now.</summary>
    public static int GetTotalGroupExpansionItemNum()
    {
        // A border equal to the number reached counts. With 12 complete, borders 5, 10 and 20, and
        // the first already claimed, the result is 1.
        var (store, reached, count) = (DataManager.totalGroupExpansion, Achievement, 0);
        foreach (var mission in store.GetTotalGroupExpansionMissionSpan())
            if (mission.border <= reached && !store.IsGetBonus(mission.id))
                count++;
        return count;
    }

    public void Open(Action claimed)
    {
        BringIn();
        (_claimed, _achievement) = (claimed, Achievement);
        _numberText.Text = $"{_achievement}";
        var store = DataManager.totalGroupExpansion;
        _itemList.Resize(store.TotalGroupExpansionMissionCount, "2D/Prefab/Biographies/BiographiesRewardItem", _itemGrid.Object);
        foreach (var (index, row) in _itemList.Index())
        {
            var mission = store.GetTotalGroupExpansionMissionAt(index)!;
            row.Initialize(mission, index, () => Claim(row, mission));
            // The received state is tested first, as a claimed reward has its border reached too
            // and would otherwise look claimable.
            row.SetState(store.IsGetBonus(mission.id) ? BiographiesRewardItem.State.Finish
                : _achievement < mission.border ? BiographiesRewardItem.State.Normal : BiographiesRewardItem.State.Clear);
        }
        _itemGrid.Reposition();
        _scrollView.ResetPosition();
    }

    protected override void Close()
    {
        if (IsDisplayWindow)
            return;
        Sfx.Play("SE_CANCEL");
        Dismiss(destroy: true);
    }

    protected override bool TakesBackKey => !IsDisplayWindow;
    protected override void OnBackKey() => Close();

    void OnTouchInfo()
    {
        if (!IsDisplayWindow)
            _webDialog = this.OpenHelp("help/about_biographies_bonus.html", closed: DataManager.session.setNewsShown);
    }

    void Claim(BiographiesRewardItem row, TotalGroupExpansionMission mission)
    {
        if (!IsDisplayWindow)
            StartRoutine(Claiming());

        // Receive has several early exits. Clearing the flag out here covers each of them, so a
        // refusal or an error leaves the window usable.
        IEnumerator Claiming()
        {
            _isClaiming = true;
            yield return Receive(row, mission);
            _isClaiming = false;
        }
    }

    IEnumerator Receive(BiographiesRewardItem row, TotalGroupExpansionMission mission)
    {
        const PresentCommonUtil.CheckBoxSizeType Check = PresentCommonUtil.CheckBoxSizeType.Before_BiographiesReward;
        if (PresentCommonUtil.IsCloseToBoxSizeLimit(Check))
        {
            // Null means not answered yet, which is what the wait below tests. A refusal ends the
            // routine before anything is sent.
            bool? goesOn = null;
            Sfx.Play("SE_TOUCH");
            PresentCommonUtil.ShowBoxOverflowWarning(answer => goesOn = answer, Check, Object.Parent!, false);
            yield return Wait.For(() => goesOn is not null);
            if (goesOn == false)
                yield break;
        }

        // Stays null until the server answers; the routine resumes only then, with the progress
        // icon already hidden by the callback.
        DP_RESULT? result = null;
        Sfx.Play("SE_MISSION_CLEAR");
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.SetTotalGroupExpansionMissionRecord(answer =>
        {
            SequenceManager.ShowProgressIcon(false);
            result = answer;
        }, mission.id);
        yield return Wait.For(() => result is not null);
        if (result != DP_RESULT.OK)
        {
            // Two codes stand for a reward already taken and share one message; any other failure
            // shows its number. The row keeps its state in both cases.
            PanelCommonDialog.Ask(Object.Parent!, result is DP_RESULT.ERR_TOTALGROUPEXPANSION_REWARD_ALREADY_RECEIVED or (DP_RESULT)AlreadyReceivedOfFavor
                ? "完成報酬已領取完畢。" : $"因發生錯誤\n無法領取完成報酬。\n(Err: {(int)result!})", okSound: "SE_FIX");
            yield break;
        }

        yield return row.PlayClearEffect();
        var (got, reward) = (PanelGetItem.Create(Object.Parent, PanelGetItem.Type.Get1, isMultiple: false)!, mission.reward!);
        got.InitEffect(reward.type, reward.id, reward.val, "列傳記述完成報酬已發送至禮物箱！", this.Cache(), this.Cache().GetDummyIconTex());
        got.SetEffect();
        yield return Wait.For(got.IsEffectEnd);
        got.DestroyEffect();
        // The new state renames the row, so the grid must be laid out again after it. The callback
        // comes last and lets the opener refresh its count.
        row.SetState(BiographiesRewardItem.State.Finish);
        _itemGrid.Reposition();
        _claimed?.Invoke();
    }
}
