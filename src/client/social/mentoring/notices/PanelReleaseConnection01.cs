namespace Veylorn;

/// <summary>The other side of a bond has been away for long. It answers true when the player has confirmed that the bond is to end.</summary>
public sealed class PanelReleaseConnection01 : MentoringWindow
{
    [Ui] FriendInfoPlate _friendInfoPlate;
    [Ui] Label _labelTitle, _labelDescription, _labelButton01, _labelButton02;
    [Ui] SceneObject _nullButton01, _nullButton02;

    FriendInfo _friendInfo = null!;
    bool _isTeacher;

    /// <param name="isTeacher">The partner is the player's teacher.</param>
    public void Initialize(FriendInfo info, bool isTeacher)
    {
        (_friendInfo, _isTeacher) = (info, isTeacher);
        (_labelTitle.Text, _labelDescription.Text, _labelButton01.Text, _labelButton02.Text) = isTeacher
            ? ("師匠情報", "師匠から応援が届いていません…。", "呼びかける", "別の師匠を探す")
            : ("弟子情報", "しばらく、弟子がバトルに挑戦していないため\n師弟関係の解除が可能になりました。", "応援する", "弟子を解除する");
        _friendInfoPlate.Initialize(info);
        if (isTeacher && !info.resetable)
            (_nullButton02.Active, _nullButton01.LocalX) = (false, 0);
    }

    protected override void OnBackKey() { }

    void OnTapKeep() => Answer(false);

    void OnTapRelease()
    {
        if (!Decide())
            return;
        Dismiss(destroy: false);
        var question = Create<PanelReleaseConnection02>(Templates + "Panel_ReleaseConnection02", Object.Parent)!;
        question.Initialize(_friendInfo, _isTeacher);
        question.BringIn(releases =>
        {
            question.Dismiss(destroy: true);
            if (releases)
                _callback?.Invoke(true);
            else
                BringIn(null);
        });
    }
}
