namespace Veylorn;

/// <summary>The thanks for a rank or a graduation, as either side sees them. It answers whether friendship is to be offered.</summary>
public abstract class PanelStudentAchievement : MentoringWindow
{
    protected const float MaxTitleWidth = 480;

    [Ui] protected Label _labelTitle;
    [Ui] protected FriendInfoPlate _friendInfoPlate;
    [Ui] protected MentoringPresent _present;
    [Ui] Sprite _spriteTitleBase;
    [Ui] Picture _graduateIcon;
    [Ui] CommonCheckBox _checkBox;
    /// <summary>For a rank, and for the graduation.</summary>
    [Ui] SceneObject[] _nullFrames;
    /// <summary>The box to tick, and the mark of those who are friends already.</summary>
    [Ui] SceneObject[] _nullCheckBoxes;

    bool _enableBack = true;

    protected void Show(FriendInfo partner, bool graduates)
    {
        _friendInfoPlate.Initialize(partner);
        (_enableBack, _nullFrames[0].Active, _nullFrames[1].Active) = (!graduates, !graduates, graduates);
        _spriteTitleBase.Color = graduates ? new(1, 0, 0) : new(0, 1, 0);
        if (!graduates)
            return;
        _graduateIcon.LoadTextureFromBundle("Common", daTeacher.TrophyTextureName, Object);
        _checkBox.Initialize(selected: true, null);
        ShowFriendCheck(partner.uid);
        if (DataManager.user.friendList is null)
            this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: true), _ => ShowFriendCheck(partner.uid));
    }

    protected override void Ok() => Answer(_nullFrames[1].Active && _nullCheckBoxes[0].Active && _checkBox.IsChecked());

    protected override void OnBackKey()
    {
        if (_enableBack)
            Ok();
    }

    void ShowFriendCheck(int uid)
    {
        var mayOffer = DataManager.user.friendList is not null && !DataManager.user.isFriend(uid);
        (_nullCheckBoxes[0].Active, _nullCheckBoxes[1].Active) = (mayOffer, !mayOffer);
    }
}
