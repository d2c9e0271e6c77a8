/*
 * Opens a dialog that describes the player's experience campaign or announces its end. Create
 * instantiates it, and Initialize picks picture, texts and buttons from ExpUpIcon.Bonus, then
 * brings it in with the buttons off until TweenFinishOpen turns them on. Ok, which the back key
 * also calls, starts the dismissal, and TweenFinishClose tells the owner by message so that it can
 * drop the window.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Tells what the campaign for experience raises and when it ends, or that it has ended. Its owner hears "DissmissExpUpWindow".</summary>
public sealed class ExpUpWindow : DialogBase
{
    const string RankText = "任務通關後可獲得的RANK經驗值", CharaText = "任務通關後可獲得的角色經驗值";

    [Ui] SceneObject _nullTime, _expUpInfo01, _expUpInfo02, _expUpInfo03;
    [Ui] Label _txtTime, _txtInfo_1, _txtInfo_2;
    [Ui] Button _btnOK, _btnWeb, _btnClose;
    [Ui] Picture _expUpTexture;

    bool _decide;
    PanelWebDialog? _panelWebWindow;

    public static ExpUpWindow? Create(SceneObject holder, SceneObject parent, bool isFinish)
    {
        var window = Create<ExpUpWindow>("2D/Prefab/Map/Ver3/Panel_ExpUpWindow", holder);
        // SeqMap.IsWindowOpen finds the open window by this name; under another one the back key
        // would act on the map beneath.
        window?.Object.Name = "Panel_ExpUpWindow";
        window?.Initialize(parent, isFinish);
        return window;
    }

    public void Initialize(SceneObject parent, bool isFinish)
    {
        Initialize(parent);
        var bonus = isFinish ? null : ExpUpIcon.Bonus;
        var (isBeginner, isComeback) = (bonus?.isBeginnerBonus() == true, bonus?.isComeBackBonus() == true);
        (_expUpInfo01.Active, _expUpInfo02.Active, _expUpInfo03.Active) = (isBeginner, isComeback && !isBeginner, isFinish);
        // A beginner bonus wins when a comeback bonus applies too, as in the panels above. A
        // comeback bonus alone gives 2 and loads "EXPup_Info02_ver3"; 0 fails the pattern and
        // leaves the picture as it is.
        if ((isFinish ? 3 : isBeginner ? 1 : isComeback ? 2 : 0) is > 0 and var picture)
            _expUpTexture.LoadTextureFromBundle("Common", $"EXPup_Info{picture:D2}_ver3", Object);

        _nullTime.Active = bonus is not null;
        if (bonus is not null)
            _txtTime.Text = DataManager.getDateTime(bonus.end).ToString("MM月dd日 HH:mm:ss", CultureInfo.InvariantCulture);
        var (rank, chara) = (bonus?.isRankExpBonus() == true, bonus?.isCharaExpBonus() == true);
        (_txtInfo_1.Text, _txtInfo_2.Text) = (rank ? RankText : chara ? CharaText : "", rank && chara ? CharaText : "");
        (_btnWeb.Object.Active, _btnOK.Object.Active) = (_expUpInfo02.Active, !_expUpInfo02.Active);
        EnableButtons(false);
        BringIn();
    }

    protected override bool TakesBackKey => !_panelWebWindow && SequenceManager.IsTransitionStateNone();
    protected override void OnBackKey() => Ok();

    protected override void TweenFinishOpen() => EnableButtons(true);

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        _decide = false;
        _owner?.Send("DissmissExpUpWindow");
    }

    protected override void Ok()
    {
        // A second press while the window closes must not dismiss it again. TweenFinishClose
        // clears the flag.
        if (_decide)
            return;
        _decide = true;
        EnableButtons(false);
        Sfx.Play("SE_FIX");
        Dismiss(false);
    }

    void WebInfo()
    {
        Sfx.Play("SE_FIX");
        _panelWebWindow = MapCommonUtil.CreateWeb(Object, "", DataAccessor.getWebURL2("help/about_comeback_list.html"), () => EnableButtons(true), false);
        // If no web dialog came about, the buttons are usable again at once, since there is no
        // dialog to call back. Otherwise they stay off until the callback above enables them.
        EnableButtons(!_panelWebWindow);
    }

    void EnableButtons(bool enable) => _btnOK.IsEnabled = _btnWeb.IsEnabled = _btnClose.IsEnabled = enable;
}
