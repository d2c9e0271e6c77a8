/*
 * Shows the partner under a title that fits the bond; the buttons answer through MentoringWindow,
 * and the back key does nothing.
 */
namespace Veylorn;

/// <summary>Asks once more before a bond ends.</summary>
public sealed class PanelReleaseConnection02 : MentoringWindow
{
    [Ui] FriendInfoPlate _friendInfoPlate;
    [Ui] Label _labelTitle;

    public void Initialize(FriendInfo info, bool isTeacher)
    {
        _labelTitle.Text = isTeacher ? "師匠情報" : "弟子情報";
        _friendInfoPlate.Initialize(info);
    }

    protected override void OnBackKey() { }
}
