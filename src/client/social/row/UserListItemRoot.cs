/*
 * Fills one row of a player list and reports its taps. The owner calls Initialize, then the
 * setters, which write to labels and buttons here or pass the data on to the leader icon, the
 * switching comments, the favourite and the relation mark. Taps travel the other way: each click
 * handler sends a named message to the owner kept from Initialize. The row itself decides little
 * beyond the favourite's level and the star's sprite.
 */
namespace Veylorn;

/// <summary>The row in which every list shows another player. Its owner fills it, chooses its buttons and hears of its taps by message.</summary>
public sealed class UserListItemRoot : Component
{
    public enum Type { FriendList, SearchFriend, SearchTeacher, TeacherInfo, TeacherRegister, HelperList, BattleResult }

    public const string TemplatePath = "2D/Prefab/Friend/FriendListItem";
    const float FirstSwitchSeconds = 2, SwitchSeconds = 4;
    /// <summary>
    /// Positions in both _buttons and _buttonLabel, so the two arrays must be filled in the same
    /// order in the prefab.
    /// </summary>
    const int Right = 0, Left = 1, Center = 2;

    [Ui] SceneObject _nullItem, _nullRank, _buttonTeacher, _nullFavorite;
    [Ui] FriendSwitchHonorInfo _switchInfo;
    [Ui] Sprite _baseSprite, _nameBaseSprite;
    [Ui] FriendLeaderIcon _friendLeader;
    [Ui] Label _friendName, _rank;
    [Ui] Button[] _buttons;
    [Ui] Label[] _buttonLabel;
    [Ui] Button _selectButton, _buttonFavorite;
    [Ui] FriendFavorInfo _favorInfo;
    [Ui] HelperTypeInfo _helperTypeInfo;
    /// <summary>
    /// While this is null the click handlers drop their messages silently.
    /// </summary>
    SceneObject? _owner;

    public Type ListType { get; private set; }
    public Sprite BaseSprite => _baseSprite;
    public Sprite NameBaseSprite => _nameBaseSprite;

    public void Initialize(SceneObject? owner, bool leaderTapEnable, Type type, FriendSwitchHonorInfo.SwitchMode showMode)
    {
        (_owner, ListType) = (owner, type);
        // With taps disabled the icon is given null in place of a handler, so this row sends no
        // leader message.
        _friendLeader.Initialize(leaderTapEnable ? OnClickButton_CharaIcon : null);
        _switchInfo.Initialize(FirstSwitchSeconds, SwitchSeconds, showMode);
    }

    /// <param name="effectUsable">The leader has an ability for the running event.</param>
    public void SetLeaderInfo(FriendInfo? friend, bool effectUsable)
    {
        // The icon gets its data before the effect animation is started, so callers need not start
        // it themselves.
        _friendLeader.SetData(friend, effectUsable);
        PlaySpecialAttackAnimation();
    }

    public void SetLeaderInfo(FixedHelperData? helper, bool effectUsable)
    {
        _friendLeader.SetData(helper, effectUsable);
        PlaySpecialAttackAnimation();
    }

    public void Show(bool isActive) => _nullItem.Active = isActive;
    public void ShowRanks(bool show) => _nullRank.Active = show;
    public void ShowFavoriteChara(bool show) => _favorInfo.Object.Active = show;
    public void ShowStarButton(bool show) => _nullFavorite.Active = show;
    /// <summary>
    /// Hides or shows the button's whole object; SetRightButtonEnable leaves it in view and changes
    /// only whether it is enabled.
    /// </summary>
    public void ShowRightButton(bool show) => _buttons[Right].Object.Active = show;
    public void ShowLeftButton(bool show) => _buttons[Left].Object.Active = show;
    public void ShowTeacherButton(bool show) => _buttonTeacher.Active = show;
    public void ShowSelectButton(bool show) => _selectButton.Object.Active = show;
    public void SetRightButtonEnable(bool enable) => _buttons[Right].IsEnabled = enable;
    public void SetSelectButtonEnable(bool enable) => _selectButton.IsEnabled = enable;
    public void SetRightButtonText(string text) => _buttonLabel[Right].Text = text;
    public void SetLeftButtonText(string text) => _buttonLabel[Left].Text = text;
    public void SetCenterButtonText(string text) => _buttonLabel[Center].Text = text;

    public void UpdateLeaderParameter(FriendLeaderIcon.ParamType type) => _friendLeader.SetParamType(type);
    public void UpdateHonorInfoMode(FriendSwitchHonorInfo.SwitchMode mode) => _switchInfo.SetShowMode(mode);
    public void SetFriendName(string text) => _friendName.Text = text;
    public void SetRankParameters(int rank) => _rank.Text = StringUtil.IntToString(rank);
    public void SetCommentsInfo(FriendInfo? friend) => _switchInfo.SetInfo(friend);
    public void SetCommentsInfo(FixedHelperData? helper, int attack, int hp) => _switchInfo.SetInfo(helper, attack, hp);
    /// <summary>
    /// Initialize and SetCommentsInfo do not start the switching here; the owner has to call this
    /// as well.
    /// </summary>
    public void PlayCommentsSwitchAnimation() => _switchInfo.PlayStart();
    public void PlaySpecialAttackAnimation() => _friendLeader.PlayEffectAnimation();

    /// <summary>The face and the level of a player's favourite; the empty slot for none.</summary>
    public void SetFavoriteChara(FavoriteChara? favorite)
    {
        // No favourite is passed on as character 0, the same number that the level check below
        // treats as none.
        _favorInfo.SetCharaIcon(favorite?.cid ?? 0);
        // A stored level wins. Only when it is 0 and there are points is the level worked out:
        // beloved_lv 4 gives 4 whatever the points, beloved_lv 0 with 500 points goes through
        // CalcFavorLv, and 0 with 0 points, or no favourite, gives 0.
        _favorInfo.SetFavorLv(favorite is { cid: > 0 }, favorite switch
        {
            { beloved_lv: 0, beloved: > 0 } => daCharaFavorLv.CalcFavorLv(favorite.beloved),
            _ => favorite?.beloved_lv ?? 0,
        });
    }

    public void SetStarButtonStatus(bool on)
    {
        _buttonFavorite.NormalSprite = on ? "Friend_Icon01_Lock01" : "Friend_Icon01_Lock02";
        // The sprite on view is set together with the button's normal one, so that the picture
        // changes now and both hold the same name.
        _buttonFavorite.Get<Sprite>()!.SpriteName = _buttonFavorite.NormalSprite;
    }

    /// <summary>
    /// Several flags may be true at once; HelperTypeInfo picks one mark, in the order special
    /// guest, own helper, teacher, student, friend.
    /// </summary>
    public void SetRelationPlate(bool isSpGuest, bool isTeacher, bool isStudent, bool isFriend, bool isOwnHelper) =>
        _helperTypeInfo.SetType(isSpGuest, isTeacher, isStudent, isFriend, isOwnHelper);

    /// <summary>The left edge stays where it is.</summary>
    public void SetBaseSize(int baseWidth, int nameBaseWidth)
    {
        (_baseSprite.Width, _nameBaseSprite.Width) = (baseWidth, nameBaseWidth);
        // The collider is fitted after the width is set; the other way round the tap area would
        // keep the old size.
        _baseSprite.Get<Collider>()!.Cover(_baseSprite);
    }

    /// <summary>
    /// The message names below are the contract with the owner, which is reached by text, so the
    /// compiler will not notice a renamed one.
    /// </summary>
    void OnClickPanel() => _owner?.Send("OnClickPanel_ItemRoot");
    void OnClickButton_Accept() => _owner?.Send("OnClickButton_Accept_ItemRoot");
    void OnClickButton_Teacher() => _owner?.Send("OnClickButton_Teacher_ItemRoot");
    void OnClickButton_CharaIcon() => _owner?.Send("OnClickButton_CharaIcon_ItemRoot");
    void OnClickButton_Remove() => _owner?.Send("OnClickButton_Remove_ItemRoot");
    void OnClickButton_Lock() => _owner?.Send("OnClickButton_Lock_ItemRoot");
}
