/*
 * Asks the player for one of the fixed kinds of destination and answers true or false, while the
 * chosen index is read separately. SetCommonDrumDialog sets that index and opens the window, and a
 * tap on the button lays a drum over it whose callback writes a new index through Choose. Ok
 * copies the index to the static _lastSelectIndex before it answers.
 */
namespace Veylorn;

/// <summary>Lets the player pick a destination on a drum. It only reports the choice.</summary>
public sealed class PanelGoToPlace : AnswerWindow<bool>
{
    public enum GoToType
    {
        Collabo, Legend1, Legend2, Event, Daily, Challenge, Past, GrandSaga, MiraEpisode, Anniversary,
        Raid, Touha, TotalWar, NewRaid, DuelGate, Headquarters, UniverseQuestArea, OwnHelper, AreaMapEditor, MAX,
    }

    /// <summary>
    /// Indexed by GoToType, so both orders must match: 19 names for the values 0 to 18, with MAX as
    /// the count.
    /// </summary>
    static readonly string[] Names =
    [
        "合作區域", "傳說區域1", "傳說區域2", "活動區域", "每日區域", "挑戰區域", "傳承篇區域", "決戰篇章區域", "米菈・報告區域", "紀念活動區域",
        "團體", "踏破・大狩獵", "來自公會的委託", "新Raid", "鬥爭之門", "本部", "異變任務", "自己用幫手", "區域地圖編輯器",
    ];

    /// <summary>The choice that was confirmed last, in any of these panels.</summary>
    public static int _lastSelectIndex { get; private set; }

    [Ui] Label _txtButtonOK, _txtButtonSelect;

    DrumRoll? _drumRoll;
    int _curSelectDrumIdx;

    public static string GetTypeName(GoToType type) => Names.ElementAtOrDefault((int)type) ?? "";

    public GoToType GetSelectButtonType() => (GoToType)_curSelectDrumIdx;
    public bool IsDialogClosed() => !IsOpen();
    public void SetOKButtonTxt(string txt) => _txtButtonOK.Text = txt;

    public void SetCommonDrumDialog(Action<bool> callback, int curIndex)
    {
        // An index outside 0 to 18 becomes 0, because Choose reads Names without a check.
        Choose(curIndex is >= 0 and < (int)GoToType.MAX ? curIndex : 0);
        BringIn(callback);
    }

    public void OnTapButton()
    {
        if (_drumRoll)
            return;
        var drum = Resources.Instantiate<DrumRoll>("2D/Prefab/Common/Panel_DrumRoll", Object);
        _drumRoll = drum;
        if (!drum)
            return;
        drum.Initialize(Names, _curSelectDrumIdx, item =>
        {
            // Without an item the old choice stays, but the drum still closes.
            if (item is not null)
            {
                Sfx.Play("SE_TOUCH");
                Choose(item.GetIndex());
            }
            drum.Dismiss(destroy: true);
        });
        drum.BringIn(_curSelectDrumIdx);
    }

    protected override void Ok()
    {
        // Once the window is answered, another Ok must not overwrite the stored choice.
        if (!IsAnswered)
            _lastSelectIndex = _curSelectDrumIdx;
        Answer(true);
    }

    protected override void Cancel() => Answer(false);

    protected override void Back()
    {
        if (!IsPlayingTween && !_drumRoll)
            Cancel();
    }

    void Choose(int index) => (_curSelectDrumIdx, _txtButtonSelect.Text) = (index, Names[index]);
}
