/*
 * Shows the rank from which a player may take students and opens a web page of notes on request.
 * While that page is open, a flag holds back OK, cancel and the back key.
 */
namespace Veylorn;

/// <summary>Invites a player of high rank to take students.</summary>
public sealed class PanelTeacherOpenInfo : MentoringWindow
{
    [Ui] Label _labelText;

    bool _isInfoOpen;

    public void Initialize() => _labelText.Text = $"Rank{Setting.teacher_eligible_level}以上のプレイヤーは、師匠となり弟子プレイヤーを募集できます。";

    protected override void Ok()
    {
        if (!_isInfoOpen)
            base.Ok();
    }

    protected override void Cancel()
    {
        if (!_isInfoOpen)
            base.Cancel();
    }

    /// <summary>
    /// Going through Cancel puts the back key under the same guard.
    /// </summary>
    protected override void OnBackKey() => Cancel();

    void OnTapInfo()
    {
        if (_selected || _isInfoOpen)
            return;
        Sfx.Play("SE_TOUCH");
        _isInfoOpen = MapCommonUtil.CreateWeb(Object.Parent!, "【師匠登録の注意事項】", DataAccessor.getWebURL2("help/about_teacher.html"), () =>
        {
            // Only closing the page clears the flag and makes the window's buttons work again.
            _isInfoOpen = false;
            DataManager.session.setNewsShown();
        }, alwaysHideGoBackButton: false);
    }
}
