/*
 * Adapts the shared party scene to the tower: it picks the party to open, warns about parties that
 * the current floor won't accept, and sends the result through setTowerParties. Open reads the
 * static _targetPartyIdx once to learn whether the player comes from the check before a floor, and
 * StorePartyIndex writes it back on leaving. The warning is worked out anew whenever the base
 * class reports a party as shown.
 */
using static Veylorn.CardListItem;

namespace Veylorn;

/// <summary>The scene in which the player forms the tower's parties. They have no limit of cost, but each floor has its conditions.</summary>
public sealed class SeqTowerParty : SeqPartyBase
{
    /// <summary>
    /// Result codes of the save, compared as plain numbers after a cast from DP_RESULT.
    /// </summary>
    const int SupporterTooYoung = 117, SupportersClosed = 118, NoMember = 301;

    /// <summary>The party that the check before a floor wants edited, and afterwards the one that was left on; -1 for none.</summary>
    public static int _targetPartyIdx = -1;

    static CardStatusType _statusType;

    [Ui] Label _labelWarningTitle, _labelWarningTxt;
    [Ui] Picture _bgTex;
    [Ui] SceneObject _titleGoNormal, _titleGoHard;

    Color _bgTexColorTower, _bgTexColorExTower;
    /// <summary>
    /// Copied when the scene opens, because StorePartyIndex overwrites the static field from which
    /// it is derived.
    /// </summary>
    bool _isFromPartyCheck;

    public static bool IsBeforeQuestEntry => _targetPartyIdx >= 0;

    protected override CardStatusType StatusType { get => _statusType; set => _statusType = value; }
    protected override string ReservesOnlyText => "未設定出擊隊伍。\n無法只設定副隊伍。";

    /// <summary>
    /// Edits and party switches can change whether the floor accepts the party, so the check hangs
    /// on this callback.
    /// </summary>
    public override void OnPartyShown()
    {
        base.OnPartyShown();
        CheckUsedParty(_curPartyIdx);
    }

    protected override void Open()
    {
        DataManager.tower.PlayTowerBgm();
        // Only formations that differ from held ones are sent, so there must be some to hold.
        DataManager.tower.player ??= new();
        _isFromPartyCheck = IsBeforeQuestEntry;
        var party = _isFromPartyCheck ? _targetPartyIdx : SelectedPartyIndexManager.LoadSavedPartyIndex(SelectedPartyIndexManager.Type.Tower);
        Begin(PartyManager.PartyType.Tower, party, _isFromPartyCheck);
        var isHard = DataManager.tower.NowTowerType == daTower.TowerType.Hard;
        (_bgTex.Color, _titleGoNormal.Active, _titleGoHard.Active) = (isHard ? _bgTexColorExTower : _bgTexColorTower, !isHard, isHard);
    }

    protected override void StorePartyIndex()
    {
        SelectedPartyIndexManager.SavePartyIndex(SelectedPartyIndexManager.Type.Tower, _curPartyIdx);
        // Only a player who came from the check leaves an index behind; otherwise -1 makes
        // IsBeforeQuestEntry false for the next visit.
        _targetPartyIdx = _isFromPartyCheck ? _curPartyIdx : -1;
    }

    protected override void Save(Action<DP_RESULT> answer) => DataManager.accessor.setTowerParties(answer, _partyManager.setForm, _partyManager.setLocked,
        _partyManager.setUnlocked, _partyManager.makeChangeWeaponForm(), _partyManager.TowerPartyIdx, LeaderOf(_partyManager.TowerPartyIdx));

    /// <summary>
    /// Codes 117 and 118 share one text, 301 has its own, and another code is printed in the
    /// message. Each way, OK runs resume.
    /// </summary>
    protected override void ShowSaveError(DP_RESULT result, Action resume) => SequenceManager.SetErrorWindow(_ => resume(), (int)result switch
    {
        SupporterTooYoung or SupportersClosed => "隊伍設定失敗。\n\n羈絆Ability機能未解鎖\n無法設定羈絆Ability。\n機能解鎖後，請再次設定。",
        NoMember => "隊伍設定失敗。\n\n成員欄位不可空白。\n請再次設定。",
        var code => $"{WkitFontColorTag.red2}網路錯誤{WkitFontColorTag.end}\n隊伍設定失敗。\n請再次設定。\n(Err: {code})",
    }, "OK");

    void CheckUsedParty(int party)
    {
        _panelPartyList.SetTowerSelectStates();
        var rules = DataManager.tower.GetCurrentLimitBattleData();
        var (title, text) = ("", "");
        // The floor's condition goes before the hero who has already fought, so only one reason is
        // shown when both apply.
        if (!IsPlayableByLimitedEntry(rules, party))
            PartyManager.SetLimitBattleWarningText(rules, out title, out text);
        else if (_partyManager.GetHeroicMember(party) is { } hero && PartyManager.HasFoughtInTower(hero.CharaId))
            (title, text) = ("包含已出擊的聖靈", "相同樓層中同一聖靈只能出擊一次\n※回到第1戰時進度會被重置。");
        (_nullWarning.Active, _labelWarningTitle.Text, _labelWarningTxt.Text) = (title != "", title, text);
    }

    bool IsPlayableByLimitedEntry(LimitBattleData[]? rules, int party)
    {
        // Only an array with exactly one rule that isn't null is checked; null, an empty array or
        // two rules let the party pass.
        if (rules is not [{ } rule])
            return true;
        // Empty slots are left out before the homes are compared. A category other than home is
        // logged and doesn't block the party.
        if (rule.category == LimitBattleType.home)
            return PartyManager.CheckLimitBattleHomeCompare(rule.param,
                _partyManager.GetMemberList(party).Where(member => member.IsMember).Select(member => member.charaParam), rule.param?.is_ref_battle_home ?? false);
        DebugUtils.LogError($"Invalid LimitBattleType : {rule.category}");
        return true;
    }
}
