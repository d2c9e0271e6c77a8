/*
 * Lets the player move between parties by flick, arrow or list, and fills in the labels for the
 * one shown. Each way first changes the party in the selecter, then calls SetPartyInfo for the
 * labels and PartyCheck for the warning and buttons; that order matters, as both read the
 * selecter's current party. The dimmed background doubles as the sign that the list is open.
 */
using System.Numerics;
using static Veylorn.ClientData;

namespace Veylorn;

// From one party to another by flick, arrow or list, and what is said about the one that is shown.
public sealed partial class PanelPartyCheck
{
    const int FlickDistance = 10, PartyListWidth = 370, PartyListDepth = 440;

    [Ui] SceneObject _arrows, _nullPartySelList, _fadeBG, _nullCostInfo, _nullNewRaidRate;
    [Ui] Label _labelPartyName, _labelStrTotalCost, _labelPartyCost, _labelPage, _labelRate;
    [Ui] Sprite _newRaidIcon;
    [Ui] Picture _newRaidTexIcon;
    [Ui] Collider _flickArea;
    PanelCommonSelectList? _partySelList;
    /// <summary>
    /// Set while a drag may still become a flick, null otherwise.
    /// </summary>
    Vector2? _flickStartPos;
    bool _fingerTapEnable = true;

    /// <summary>A conquest party that has begun a base must finish it.</summary>
    bool CanTurnPages => !_disableInput && !_partyCheckSelecter.IsSliding && _partyCheckSelecter.GetDispPartyListNum() > 1
        && !(IsConquest && DataManager.conquest.CurrentPartyIdx >= 0);

    /// <summary>
    /// Decides whose party names are looked up; conquest is asked first, as it is in Forms.
    /// </summary>
    PartyManager.PartyType PartyType => IsConquest ? PartyManager.PartyType.Conquest : IsTower ? PartyManager.PartyType.Tower : PartyManager.PartyType.Normal;

    public void SetFingerTapEnable(bool enable) => _fingerTapEnable = enable;

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: OnDragBegin, dragMove: OnDragMove);

    /// <summary>
    /// Keep only sets the toggles' values, so they are saved here, when the panel goes.
    /// </summary>
    protected override void OnDisable() => LocalSettings.Save();

    void OnDragBegin(int finger, Vector2 at, Vector2 start) => _flickStartPos = _fingerTapEnable && _flickArea.IsPressed ? start : null;

    void OnDragMove(int finger, Vector2 at, Vector2 delta)
    {
        // The finger has to move more than 10 sideways: from 200 to 190 nothing happens, at 189
        // the next party comes. Clearing the start below limits a drag to one page.
        if (_flickStartPos is not { } start || Math.Abs(at.X - start.X) <= FlickDistance)
            return;
        _flickStartPos = null;
        FlickPartyList(at.X < start.X ? 1 : -1);
    }

    void OnTapNext() => FlickPartyList(1);
    void OnTapPrevious() => FlickPartyList(-1);
    void ShowArrows(bool show) => _arrows.Active = show && _partyCheckSelecter.GetDispPartyListNum() > 1;

    void FlickPartyList(int step)
    {
        // Tested before the sound, so a refused flick is silent.
        if (!CanTurnPages)
            return;
        Sfx.Play("SE_ENSEI_SWITCH_01");
        _partyCheckSelecter.Slide(step);
        SetPartyInfo();
        PartyCheck();
    }

    void BringPartySelList()
    {
        // A list that is still moving in or out ignores the tap, which keeps _fadeBG in step with
        // it.
        if (_disableInput || _partySelList && !_partySelList.IsTweenEnd())
            return;
        Sfx.Play("SE_TOUCH");
        if (_fadeBG.Active)
        {
            _partySelList?.Dismiss();
            _fadeBG.Active = false;
            return;
        }
        var main = IsTower ? DataManager.tower.deck?.towerFormIdx : Player.nowFormIdx;
        // Outside the tower, parties that aren't enabled are left out, so a place in this list may
        // differ from the party's index.
        List<int> parties = [.. _partyCheckSelecter.DispPartyList.Where(index => IsTower || Forms[index].isEnable)];
        // The main party is starred. With no tower deck main is null, and no name gets a star.
        var names = parties.ConvertAll(index => PartyManager.GetPartyName(PartyType, index) is var name && index == main ? $"★ {name} ★" : name);
        _partySelList ??= Resources.Instantiate<PanelCommonSelectList>("2D/Prefab/Common/Ver3/Panel_CommonSelectList", _nullPartySelList)!;
        _partySelList.InitSelectPanel(Object, nameof(CallbackSelectParty), PartyListWidth, PartyListDepth);
        // The selected row is a place in the filtered list: with parties 0, 2 and 5 and party 5
        // shown, it is 2. The indices go along as the third argument, since CallbackSelectParty
        // needs a party index and not a row.
        _partySelList.CreatePartySelectList(names, parties.IndexOf(GetCurrentPartyIndex()), parties);
        _partySelList.BringIn();
        _fadeBG.Active = true;
    }

    /// <summary>
    /// Called by name from the list, so renaming it has to go through the nameof above.
    /// </summary>
    void CallbackSelectParty(int partyIndex)
    {
        _fadeBG.Active = false;
        _partyCheckSelecter.SetParty(partyIndex);
        SetPartyInfo();
        PartyCheck();
    }

    void SetPartyInfo()
    {
        // With no current party the labels keep their last content; PartyCheck is what reports the
        // empty party.
        if (_partyCheckSelecter.Current is not { } party)
            return;
        var (index, helper, raid) = (GetCurrentPartyIndex(), DataManager.battle.selectedHelper, DataManager.gameinfo.new_raid);
        (_labelPartyName.Text, _labelPage.Text) = (PartyManager.GetPartyName(PartyType, index), $"{index + 1}/{Forms.Length}");

        var smashes = _selection.BattleType is BattleType.NewRaid or BattleType.NewRaidAnger;
        // Smash rate, bell rate and cost exclude each other: bells are considered only when it
        // isn't a smash battle, and the cost shows when neither applies.
        var ringsBells = !smashes && _selection.Quest is { } quest && PanelV3HelperSelect.IsNewRaidTargetQuest(quest, _selection.DifficultyKind);
        (_nullNewRaidRate.Active, _nullCostInfo.Active) = (smashes || ringsBells, !smashes && !ringsBells);
        (_newRaidIcon.Object.Active, _newRaidTexIcon.Object.Active) = (smashes, ringsBells);
        // Filled in for ordinary battles as well, where its holder is hidden.
        _labelRate.Text = $"{(smashes ? party.GetNewRaidSmashRate(helper) : party.GetNewRaidBellRate(helper))}%";
        if (ringsBells)
            _newRaidTexIcon.LoadTextureFromBundle("NewRaid", raid?.GetBellIconTextureName(small: true) ?? "");
        (_labelStrTotalCost.Text, _labelPartyCost.Text) = _selection.BattleType == BattleType.Uzu && DataManager.Uzu.selectedInfo is not null
            ? ("總倍率：", $"{party.GetUzuUpRate(helper)}%")
            : ("總COST：", $"{party.TotalCost}");

        // Clearing matters when paging, or the last party's heroic skill would stay on display.
        if (daExpansion.IsExpansionEnterable())
            _selectedHeroicSkill.SetHeroicSkillInfo(party.Form.heroForm);
        else
            _selectedHeroicSkill.Clear();
    }
}
