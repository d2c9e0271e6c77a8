/*
 * Builds one cell for each member of the party that a quest imposes, then asks the player to
 * accept or decline it. Initialize fills the two grids; BringIn has to follow with the callback,
 * since Answer and OnClickIcon do nothing without one. Tapping a member fades over to a full view
 * of it, and OnClickExit leads back. The state decides which input counts at each moment.
 */
using static Veylorn.QuestDigest;
using static Veylorn.SPPartyItem;

namespace Veylorn;

/// <summary>Shows the party that a quest imposes, in place of the helper selection. It answers once; its opener dismisses it.</summary>
public sealed class PanelSPPartyWindow : DialogBase
{
    /// <summary>
    /// Select takes answers and taps on members, FadeWait takes neither while the transition runs,
    /// and CheckChara takes only the exit from the full view.
    /// </summary>
    public enum eSPPartyState { Select, FadeWait, CheckChara }

    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/Panel_SPPartyWindow";

    /// <summary>The second row holds the guest, the sub members and the hero.</summary>
    [Ui] Grid _gridMain, _gridSub;
    [Ui] Label _partyComment;
    Action<bool>? _callback;
    Action? _enterCharaInfoAction, _exitCharaInfoAction;
    CharaInfo? _charaInfo;
    eSPPartyState _state;

    public static PanelSPPartyWindow? Create(SceneObject? parent) => Create<PanelSPPartyWindow>(TemplatePath, parent);

    public void Initialize(SceneObject owner, CardResourceManager? resourceManager, QuestDigest quest)
    {
        _owner = owner;
        // Needs both a main quest and a value above 0 for the chosen difficulty. A missing
        // field_type gives null, which fails the comparison, so the field counts as normal.
        var isBigField = quest.IsV3MainQuest() && quest.field_type?.ElementAtOrDefault(daQuest.GetMainQuestDifficultyPrefs()) > 0;
        AddCells(_gridMain, CharaIndexType.FirstChara, SPPartyMemberType.Main01, SPPartyMemberType.Main04);
        AddCells(_gridSub, CharaIndexType.Guest, SPPartyMemberType.Friend, SPPartyMemberType.Friend);
        AddCells(_gridSub, CharaIndexType.FifthChara, SPPartyMemberType.Sub01, SPPartyMemberType.Sub02);
        AddCells(_gridSub, CharaIndexType.Heroic, SPPartyMemberType.Heroic, SPPartyMemberType.Heroic);
        if (quest.GetSpPartyComment() is { Length: > 0 } comment)
            _partyComment.Text = comment.WithLineBreaks();

        void AddCells(Grid row, CharaIndexType slot, SPPartyMemberType first, SPPartyMemberType last)
        {
            // The slot moves on only when a cell is made, so gaps close up: with Main01 and Main03
            // filled but Main02 empty, Main03 gets the slot right after FirstChara.
            for (var place = first; place <= last; place++)
                if (quest.GetSpPartyMember(place) is { cid: > 0 } member)
                    Resources.Instantiate<SPPartyItem>("2D/Prefab/Map/Ver3/Town/SPPartyItem", row.Object)!.Initialize(Object, member, slot++, isBigField);
        }
    }

    /// <param name="enterCharaInfoAction">The opener hides itself while a member is shown in full.</param>
    public void BringIn(Action<bool>? callback, Action? enterCharaInfoAction, Action? exitCharaInfoAction)
    {
        (_callback, _enterCharaInfoAction, _exitCharaInfoAction) = (callback, enterCharaInfoAction, exitCharaInfoAction);
        BringIn();
        _gridMain.Reposition();
        _gridSub.Reposition();
    }

    protected override void Ok() => Answer(true);
    protected override void Cancel() => Answer(false);

    protected override bool TakesBackKey => _state == eSPPartyState.Select;

    void Answer(bool yes)
    {
        if (_callback is not { } callback || _state != eSPPartyState.Select)
            return;
        // Cleared before the call, so a second press, even one that comes while the callback runs,
        // finds nothing left to answer.
        _callback = null;
        if (!yes)
            ApBoostDialog.ApBoostQuest = null;
        Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
        callback(yes);
    }

    void OnClickIcon(FixedHelperData member)
    {
        if (_state != eSPPartyState.Select || _callback is null)
            return;
        Sfx.Play("SE_TOUCH");
        // Set before the fade starts, not inside it, so that a second tap or an answer during the
        // fade is dropped.
        _state = eSPPartyState.FadeWait;
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            SequenceManager.FinishTransition();
            SetState(eSPPartyState.CheckChara, _enterCharaInfoAction);
            (_charaInfo = HelperCharaInfo.Create(Object, null, null)).ShowFixedMember(member);
        });
    }

    void OnClickExit()
    {
        if (_state != eSPPartyState.CheckChara)
            return;
        _charaInfo?.Remove();
        SetState(eSPPartyState.Select, _exitCharaInfoAction);
    }

    void SetState(eSPPartyState state, Action? tellOpener)
    {
        _state = state;
        // The dialog body and its filter are up only in Select. The opener is told last, when the
        // new state already holds.
        _isOpen = _dialogRoot.Active = _filterSprite!.Object.Active = state == eSPPartyState.Select;
        tellOpener?.Invoke();
    }
}
