/*
 * Two PartyMemberItem panels swap roles as Current and Other whenever the page turns.
 * InitPartyList must run first; CreatePartyList then draws a party from the model, and Refresh
 * repeats that after a change. Arrow taps and drags meet in Flick, which starts the slide and
 * hands the new index to the owner, and OnFrame ends the turn once the slide has stopped.
 * _updatePanel and _touchBlock hold input back while windows are open or something moves.
 */
using System.Numerics;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Shows one party at a time with its name, its cost and its hero. The player pages by flick or by arrow, round and round.</summary>
public sealed partial class PanelPartyList : Component
{
    /// <summary>The marks of the party that leads quests, the vortex or the tower; then of one that could, and of an empty one.</summary>
    public const string _spriteMainParty = "prt_mainicon_02", _spriteUzuParty = "prt_uzuicon_02", _spriteTowerParty = "prt_towericon_02";
    const string _spriteSetMain = "prt_mainicon_01", _spriteSetUzu = "prt_uzuicon_01", _spriteSetTower = "Prt_towericon_01";
    const string _spriteEmptyParty = "prt_mainicon_03", _spriteEmptyUzuParty = "prt_uzuicon_03", _spriteEmptyTowerParty = "prt_towericon_03";

    const float PageWidth = 1200, FlickPixels = 20;

    [Ui] Tween _tweenParty;
    [Ui] SceneObject _nullList, _listRoot, _nullScrollArrow, _touchBlock, _nullPartyMenu;
    [Ui] Label _curPartyNo;
    [Ui] Button _btnReset, _btnSelectParty;
    [Ui] PartyMarkButton _btnSetMainParty, _btnSetUzuParty, _buttonSetLeader;
    [Ui] PartyHeroicSkillItem _partyHeroicSkillItem;
    [Ui] PartyCostView _costView;

    /// <summary>One shows the party; the other slides out when the page turns.</summary>
    [Ui] PartyMemberItem[] _partyMemberItems;

    SeqPartyBase _owner;
    PartyManager _partyManager;
    /// <summary>
    /// Null when the touch began off the list or has already turned a page.
    /// </summary>
    Vector2? _flickStartPos;
    /// <summary>
    /// _curPartyIdx is a party in the model and changes only in CreatePartyList; _curListIdx is 0
    /// or 1 and picks the panel that shows it.
    /// </summary>
    int _curPartyIdx, _curListIdx;
    bool _updatePanel, _isListMoving, _isSupporterOpen;

    public PartyType currentPartyType => _partyManager.GetPartyType();
    public PartyCostView CostView => _costView;

    PartyMemberItem Current => _partyMemberItems[_curListIdx];
    /// <summary>
    /// Works only with exactly two items: 1 - 0 is 1 and 1 - 1 is 0.
    /// </summary>
    PartyMemberItem Other => _partyMemberItems[1 - _curListIdx];
    bool IsTower => currentPartyType == PartyType.Tower;

    public void InitPartyList(SeqPartyBase owner, PartyManager model, CardResourceManager cache)
    {
        (_owner, _partyManager, _isSupporterOpen) = (owner, model, IsSupporterSkillOpen());
        foreach (var item in _partyMemberItems)
            item.InitPartyMember(owner.Object, model, cache);
        Other.Object.Active = false;
        _partyHeroicSkillItem.Initialize(model);
        // The party type decides which buttons exist: main and vortex marks outside the tower, the
        // leader mark inside it. The type is read here once, so a change of type needs another
        // call.
        _btnSetMainParty.Initialize(!IsTower, _spriteSetMain, _spriteMainParty, _spriteEmptyParty);
        _btnSetUzuParty.Initialize(!IsTower && daUzu.IsUzuOpen(), _spriteSetUzu, _spriteUzuParty, _spriteEmptyUzuParty);
        _buttonSetLeader.Initialize(IsTower, _spriteSetTower, _spriteTowerParty, _spriteEmptyTowerParty);
        _costView.Object.Active = !IsTower;
        _nullScrollArrow.Active = _btnSelectParty.IsEnabled = !SequenceManager.IsTutorial();
    }

    public void CreatePartyList(int partyIdx)
    {
        // The index is stored first because the name, the hero and later commands such as
        // Designate read it.
        _curPartyIdx = partyIdx;
        Current.CreatePartyMember(partyIdx, _isSupporterOpen);
        (_curPartyName.Value, _curPartyNo.Text) = (GetCurrentPartyName(), GetPartyNo(partyIdx));
        if (!SequenceManager.IsTutorial())
            _btnReset.IsEnabled = Current.IsPartyMemberExists();
        var (isMain, isEmpty) = (_partyManager.IsMainParty(partyIdx), _partyManager.GetPartyMemberNum(partyIdx) == 0);
        _btnSetMainParty.Show(isMain, isEmpty);
        _btnSetUzuParty.Show(_partyManager.IsUzuParty(partyIdx), isEmpty);
        // An empty party is not shown as tower leader even if the model names it so, whereas the
        // main mark receives both facts unchanged.
        _buttonSetLeader.Show(isMain && !isEmpty, isEmpty);
        SetHeroicBtnState();
        _owner.OnPartyShown();
    }

    public void SetHeroicBtnState() => _partyHeroicSkillItem.Show(_partyManager.GetHeroicMember(_curPartyIdx)?.cardInfo);

    /// <summary>Shows the party again as the model has it now.</summary>
    public void Refresh() => CreatePartyList(_curPartyIdx);

    public void BringIn()
    {
        // The list must be active before the tween starts, and it also stays active at the end
        // only if it was so already.
        Hide(false);
        Slide(TweenDirection.Reverse);
    }

    public void Dismiss()
    {
        SetUpdateState(false);
        Slide(TweenDirection.Forward);
    }

    public void Hide(bool hide)
    {
        _nullList.Active = !hide;
        SetUpdateState(!hide);
        if (!hide)
            Current.ResetSupporterBtn();
    }

    public void SetUpdateState(bool update)
    {
        _updatePanel = update;
        foreach (var item in _partyMemberItems)
            item.EnableUpdate(update);
    }

    public string GetCurrentPartyName() => GetPartyName(currentPartyType, _curPartyIdx);
    public void SetStatusType(CardListItem.CardStatusType type) => Current.SwitchStatus(type);
    public void SetTowerSelectStates() => Current.SetTowerSelectStates();
    /// <summary>
    /// Also the gate for Flick, so a page can't turn while a window is open, the panel is suspended
    /// or a slide is running.
    /// </summary>
    public bool EnableAndroidBack() => _updatePanel && !_touchBlock.Active && !IsPartyMenu() && !IsAutoParty();
    public SceneObject? GetSubCardItem(int idx) => Current.GetEmptySubItem(idx);

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    protected override void OnFrame()
    {
        // Nothing reports the end of the slide, so it is polled here. When the incoming panel
        // rests, touches are let through again and the old panel is hidden.
        if (_isListMoving && !Current.IsListMoving())
            _isListMoving = _touchBlock.Active = Other.Object.Active = false;
    }

    /// <summary>A finger on a window, the menu or a button is not on the slots.</summary>
    void OnDragBegin(int finger, Vector2 position, Vector2 start) =>
        _flickStartPos = UiCamera.LastHit is { } hit && hit.Object.IsBelow(_listRoot) ? start : null;

    void OnDragMove(int finger, Vector2 position, Vector2 delta)
    {
        // The distance is taken from where the touch began, not summed from the deltas. Exactly 20
        // pixels is not yet a flick.
        if (_flickStartPos is not { } start || Math.Abs(position.X - start.X) <= FlickPixels)
            return;
        // Forgetting the start limits one touch to one page, however far the finger goes on.
        _flickStartPos = null;
        // The page follows the finger: from x 300 to 325 is 25 to the right, which gives -1, the
        // previous party.
        Flick(position.X > start.X ? -1 : 1);
    }

    void OnTapLeft() => Flick(-1);
    void OnTapRight() => Flick(1);

    void Flick(int step)
    {
        // The arrows are inactive in the tutorial, so this check stops drags there as well.
        if (!EnableAndroidBack() || !_nullScrollArrow.Active || _owner.IsMainMenuOpen())
            return;
        Sfx.Play("SE_ENSEI_SWITCH_01");
        // A party with reserves but no fighting members may not be left; the player has to mend it
        // before turning the page.
        if (_partyManager.HasReservesOnly(_curPartyIdx))
        {
            SequenceManager.SetErrorWindow(null, "沒有設定出擊隊伍。\n 只有備用隊伍無法設定。", "OK");
            return;
        }
        var count = _partyManager.MemberLists!.Length;
        // Before the swap Current is the leaving panel, after it the arriving one, so these lines
        // can't be reordered. With step 1 the old panel moves to -1200 while the new one is placed
        // at 1200 and moves to 0.
        Current.MovePositionX(-step * PageWidth);
        _curListIdx = 1 - _curListIdx;
        _isListMoving = _touchBlock.Active = Current.Object.Active = true;
        Current.SetItemPositionX(step * PageWidth);
        Current.MovePositionX(0);
        // Adding count keeps the remainder from going negative: with 10 parties, going back from 0
        // gives (0 - 1 + 10) % 10 = 9.
        _owner.SelectPartyFromPartyIndex((_curPartyIdx + step + count) % count);
    }

    void Slide(TweenDirection direction)
    {
        // Stays on until OnFinishTweenPartyList clears it.
        _touchBlock.Active = true;
        _tweenParty.Play(direction);
    }

    /// <summary>
    /// A slide in (Reverse) leaves the list visible unless it was hidden meanwhile; a slide out
    /// (Forward) switches it off.
    /// </summary>
    void OnFinishTweenPartyList() => (_touchBlock.Active, _nullList.Active) = (false, _nullList.Active && _tweenParty.Direction == TweenDirection.Reverse);

    void OnTouchMain() => Designate(_partyManager.ResetMainPartyList);
    void OnTouchUzu() => Designate(_partyManager.ResetUzuPartyList);
    void OnTouchSetTowerMain() => Designate(_partyManager.ResetTowerPartyList);
    void OnTouchPartyNo() => _owner.BringPartySelList();
    void OnTouchHelp() => _owner.OnTouchHelp();

    void Designate(Action<int> choose)
    {
        Sfx.Play("SE_TOUCH");
        // The model must change first, since Refresh draws the marks from it.
        choose(_curPartyIdx);
        Refresh();
    }

    void OnTouchHeroicSkill()
    {
        Sfx.Play("SE_TOUCH");
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            // The transition calls back later, when this component may already be destroyed.
            if (!this)
                return;
            Hide(true);
            _owner.SelectHeroicSkill();
        });
    }
}
