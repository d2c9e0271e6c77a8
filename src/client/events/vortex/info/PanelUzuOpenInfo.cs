/*
 * Explains the vortexes and gives one answer through the callback passed to BringIn: true from Ok,
 * false from the back key. Both go through Answer, which _selected shuts until the next BringIn
 * and _isInfoOpen shuts while the help page is open.
 */
namespace Veylorn;

/// <summary>Tells from which rank the vortexes are open, and answers once.</summary>
public sealed class PanelUzuOpenInfo : DialogBase
{
    [Ui] Label _textLabel;

    Action<bool>? _callback;
    bool _selected, _isInfoOpen;

    public void Initialize() => _textLabel.Text = $"Rank{WkitFontColorTag.red}{daUzu.UzuOpenUserRank}{WkitFontColorTag.end}"
        + "以上的玩家，可挑戰稱作『深淵之渦』的關卡，\n這是以非常強大的敵人為對手的戰鬥關卡。\n\n『深淵之渦』會在一段期間內，在某一個區域中出現。\n挑戰戰鬥關卡，來獲得超強力的聖靈角色吧！";

    public void BringIn(Action<bool> callback)
    {
        (_callback, _selected) = (callback, false);
        BringIn();
    }

    protected override void Ok() => Answer("SE_TOUCH", true);

    protected override bool TakesBackKey => IsOpen() && !_isInfoOpen;
    protected override void OnBackKey() => Answer("SE_CANCEL", false);

    void Answer(string sound, bool ok)
    {
        if (_isInfoOpen || _selected)
            return;
        _selected = true;
        Sfx.Play(sound);
        _callback?.Invoke(ok);
    }

    void OnTapInfo()
    {
        if (_isInfoOpen || _selected)
            return;
        Sfx.Play("SE_TOUCH");
        // The returned dialog converts to bool, so the flag goes up if one was created; the
        // closing callback takes it down and lets answers through again.
        _isInfoOpen = MapCommonUtil.CreateWeb(Object, daUzu.WebURLOnlyHowToUseTitle, DataAccessor.getWebURL2(daUzu.WebURLOnlyHowToUse), () =>
        {
            _isInfoOpen = false;
            DataManager.session.setNewsShown();
        }, false);
    }
}
