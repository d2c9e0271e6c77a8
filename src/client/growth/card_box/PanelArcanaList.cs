/*
 * Runs the card list as a small state machine, in which _state decides which messages are obeyed.
 * In the Top state, lock taps gather in two lists, and both leaving and opening a card or item
 * pass through ExecLock, which sends the lists and carries on only if the server accepts them.
 * While CharaInfo is open, its own buttons lead back to the list or on to another scene, and
 * _shownIdx remembers which card it shows.
 */
using static Veylorn.CardListItem;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The list of all cards. The locks that the player sets go to the server together, when he goes elsewhere.</summary>
public sealed partial class PanelArcanaList : CardBoxScreen
{
    /// <summary>What the screen shows first.</summary>
    public static CardType s_beginCardType;

    /// <summary>
    /// Static, so the player's choice outlives the screen. Weapons have their own because their
    /// cells start on a different status.
    /// </summary>
    static CardStatusType _nowCardListStatusTypeNo = CardStatusType.Lv, _nowWepListStatusTypeNo = CardStatusType.Weapon;

    [Ui] Camera _camera;
    [Ui] SceneObject _root3D, _nullCharaInfo, _nullTop;

    /// <summary>
    /// A card's index stands in at most one of these: a tap that reverses an unsent change removes
    /// it instead of adding it to the other.
    /// </summary>
    readonly List<long> _lockedCard = [], _unlockedCard = [];
    CharaInfo? _charaInfo;
    /// <summary>
    /// -1 while an item is shown, or before anything has been.
    /// </summary>
    long _shownIdx = -1;

    /// <summary>
    /// Returned by reference, so that what is assigned to it lands in the static field of the tab
    /// in front.
    /// </summary>
    protected override ref CardStatusType Status => ref Tab == CardType.WeaponEvolve ? ref _nowWepListStatusTypeNo : ref _nowCardListStatusTypeNo;

    protected override ListType GetSortListType(CardType tab) => tab switch
    {
        CardType.WeaponEvolve => ListType.WeaponEvoList,
        CardType.WeaponReinforce => ListType.WeaponReinList,
        CardType.CharaReinforce => ListType.CharaReinList,
        _ => ListType.ArcanaList,
    };

    protected override void Initialize()
    {
        _panelArcanaBox.SetBeginTabType(s_beginCardType);
        _panelCommonEdge.panelCommonMenu?.OnCommonMenuExec += OnCommonMenuExec;
    }

    protected override void OnTouchClose()
    {
        if (_state == DispState.Top)
            ExecLock(isSaved => Leave(isSaved, "Map"));
    }

    void Leave(bool mayGo, string scene)
    {
        if (!mayGo)
            return;
        _state = DispState.End;
        SequenceManager.ChangeSequence(scene);
    }

    /// <summary>
    /// The menu waits for the answer before it goes on. With CharaInfo open that screen saves
    /// instead, since OpenInfo has already emptied the lists here.
    /// </summary>
    void OnCommonMenuExec(Action<bool> mayGo)
    {
        if (_state == DispState.CharaInfo)
            _charaInfo!.SaveLockAndWeapon(mayGo);
        else
            ExecLock(mayGo);
    }

    /// <summary>A lock that is undone leaves nothing to send.</summary>
    void OnLockSelect(CardListItem cell)
    {
        // The card's flag already holds the new state. Card 7, locked and then unlocked, enters
        // _lockedCard at the first tap and leaves it at the second, so nothing is sent.
        var (undone, done) = cell.GetCardInfo()!.locked ? (_unlockedCard, _lockedCard) : (_lockedCard, _unlockedCard);
        if (!undone.Remove(cell.GetCharaIdx()))
            done.Add(cell.GetCharaIdx());
    }

    void ExecLock(Action<bool> answer)
    {
        if (_lockedCard.Count + _unlockedCard.Count == 0)
        {
            answer(true);
            return;
        }
        _state = DispState.LockWait;
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.changeCardLockState(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            // Must precede the answer, which may itself move the state on to End or CharaInfo.
            // After a failure the lists stay filled, and the next attempt sends them again.
            _state = DispState.Top;
            if (result == DP_RESULT.OK)
            {
                _lockedCard.Clear();
                _unlockedCard.Clear();
            }
            else
                SequenceManager.SetErrorWindow(null, $"{WkitFontColorTag.red2}網頁錯誤{WkitFontColorTag.end}\n卡片LOG失敗。\n請重新設定。\n(Err: {(int)result})", "OK");
            answer(result == DP_RESULT.OK);
        }, [.. _lockedCard], [.. _unlockedCard]);
    }

    void ShowCardInfo(MemberData member) => OpenInfo(member.CardIdx, info => info.Show(Player.GetCardInfoByIndex(member.CardIdx)!, CharaInfo.SideMenuType.ArcanaList, null, -1));
    void ShowCardInfo(ArcanaItem item) => OpenInfo(-1, info => info.Show(item));

    /// <summary>The locks are sent first: that screen has one of its own, and ways out that don't come back here.</summary>
    void OpenInfo(long cardIdx, Action<CharaInfo> show)
    {
        if (_state != DispState.Top)
            return;
        ExecLock(isSaved =>
        {
            if (!isSaved)
                return;
            // Made at the first opening and reused afterwards.
            if (!_charaInfo)
                (_charaInfo = CharaInfo.Create(_nullCharaInfo))!.Initialize(_camera, Object, CharaInfo.SideMenuType.ArcanaList, _root3D, _panelCommonEdge.panelCommonMenu);
            (_state, _shownIdx, _nullTop.Active) = (DispState.CharaInfo, cardIdx, false);
            show(_charaInfo!);
        });
    }

    void OnClickExit()
    {
        if (_state != DispState.CharaInfo)
            return;
        (_state, _nullTop.Active) = (DispState.Top, true);
        _panelArcanaBox.UpdateLock(_shownIdx);
    }

    void OnClickMap()
    {
        if (_state == DispState.CharaInfo && _charaInfo!.GetSelectedQuest() is { } quest)
        {
            _state = DispState.End;
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        }
        // After a jump to a quest the state is End, so this passes false and Leave does nothing.
        Leave(_state == DispState.CharaInfo, "Map");
    }

    void OnClickCompose()
    {
        if (_state == DispState.CharaInfo)
            PanelCompose._lastSelectCharaIdx = _shownIdx;
        Leave(_state == DispState.CharaInfo, "Compose");
    }

    void SaveWeaponChange(CardInfo card) => _panelArcanaBox.UpdateCardDispState([card.idx]);
}
