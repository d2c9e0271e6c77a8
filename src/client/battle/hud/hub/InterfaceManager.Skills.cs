/*
 * Turns presses of the skill buttons into skills. OnClickSpSkill checks the unit, lets
 * PayWithoutMana or the mana gauge pay, has PlayerManager run the skill, books the mana spent and
 * calls Announce for the cut-in, zoom, sound and darkening. Two other buttons only flip a choice
 * stored in the current unit's param. The party's skill takes its own path: OnClickVeylornSkill
 * opens a cut-in, and VeylornCutInEnd, its callback, runs the skill. _veylornCutIn ties these
 * steps together and holds off a second press while the cut-in stands.
 */
using System.Numerics;
using CutinType = Veylorn.PanelSpSkillCutIn.CutinType;

namespace Veylorn;

// From the press of a skill button to the skill.
public sealed partial class InterfaceManager
{
    /// <summary>
    /// Shared by the camera zoom and the darkening, so that both are given the same length.
    /// </summary>
    const float StageSeconds = 2;

    static readonly Vector3 ZoomOffset = new(-1.5f, 0, 0.7f);

    [Ui] SceneObject _nullCutIn;

    PanelVeySkillCutIn? _veylornCutIn;

    /// <summary>Whether the unit could use a skill, leaving its cost aside.</summary>
    public static bool IsSkillEnable(CharaBehavior unit)
    {
        // Read before the null-tolerant pattern below, so the caller must pass a real unit.
        var status = unit._charaStatus;
        return unit is { _state: not (eCharaState.Dead or eCharaState.Disappear), charaDisappearance: false, isJump: false }
            && !unit._bSkillAction && !unit._skillRequest && status._silentTime <= 0 && status._steelGuardTime <= 0
            && !(status.isChangedForm && unit._param.IsOnlyChangeFormSkill()) && !(unit.IsTransformed() && unit._denjuSkillRequest)
            && !(unit._heroWork._bHero && unit.GetHeroTimeMax() <= unit.GetHeroPassTime());
    }

    /// <summary>
    /// Where this is false, PayWithoutMana skips both the enchantment and the ability, and only a
    /// hero's time can replace mana.
    /// </summary>
    public static bool IsValidExtraResourseSkill(CharaBehavior unit) => !unit.HasUnionEnchant() && !unit._param.isSelectDenjuSkill;

    /// <summary>The skill button. The unit panel has made sure of the mana, and has marked the orbs that go.</summary>
    public void OnClickSpSkill()
    {
        var skillId = _panelCharaInfo.GetCurrentSpSkillID();
        if (!_panelBattleGUI._skillButton.IsEnabled || _panelCharaInfo.GetCurrentChara() is not { } unit || skillId < 0 || !Arena.IsFighting
            || !IsSkillEnable(unit) || PlayerManager.Get() is not { } party || BattleManager.Get() is not { } battle)
            return;
        // The mana held is noted before anything is paid, because the amount spent is worked out
        // from it afterwards.
        var (param, patternId, held) = (unit._param, _panelCharaInfo.GetPatternId(), _panelManaGage.GetCurrentJobManaNum());
        var isFree = PayWithoutMana(unit, held);
        // The gauge is asked to pay only if nothing else has; a free skill never reaches
        // ExecSpSkill.
        param.IsUsedNatureMana = !isFree && _panelManaGage.ExecSpSkill();
        if (!isFree && !unit._denjuSkillRequest)
            param.ResetAbilityKillCostCut();
        party.ExecSkill(unit, isFree);

        // Taken after ExecSkill as a difference, so 5 held and 2 left give 3. Zero or less is not
        // added to the totals, and Announce gets at least 0.
        var spent = held - _panelManaGage.GetCurrentJobManaNum();
        if (spent >= 1)
            CountSpent(party, unit, spent);
        param.LastSkillUsedMana = spent;
        party.checkExecSkillChainAbility(unit);
        if (unit.IsPlayer && param.isBelovedUp)
            battle.SetBelovedUseSkill(param.cid, spent, param.isPlayerChara);
        party.checkExecSkillManaGet(unit, party.GetSkillChainNum());

        Announce(unit, patternId, party.GetSkillChainNum(), Math.Max(0, spent));
        unit.CreateExecSkillList(patternId, unit._denjuSkillRequest, unit._unionSkillRequest, unit._heroWork._bHero);
        if (!unit.IsPlayer)
            return;
        // A negative patternId stands for no pattern, and the skill's own id is recorded instead.
        battle.SetSpeedrunUseSkill(param.cid, patternId >= 0 ? patternId : skillId, unit._denjuSkillRequest);
        unit._charaStatus.UpdateInvisible(0);
    }

    /// <returns>Whether an enchantment, an ability or a hero's time has paid.</returns>
    static bool PayWithoutMana(CharaBehavior unit, int held)
    {
        var (status, param) = (unit._charaStatus, unit._param);
        // The enchantment comes first and decides alone: if it is empty, this returns false
        // without trying the ability or the hero's time.
        if (status.IsExtraResource() && IsValidExtraResourseSkill(unit))
        {
            var resource = status.GetExtraResourceParam();
            // Judged before the count goes down, so the last one still pays: 1 becomes 0, the
            // enchantment is cleared, and the result is true.
            var pays = resource._num >= 1;
            if (pays)
                resource._num--;
            if (resource._num < 1)
                status.ClearExtraResource();
            return pays;
        }
        if (held == 0 && IsValidExtraResourseSkill(unit) && param.haveAbility(ABILITY_TYPE.ExtraResourse))
        {
            // Zero means the ability is still unused, and -1 marks it as used below. Any other
            // value than zero sends the unit back to paying with mana.
            if (param.ExecExtraResourse != 0)
                return false;
            param.ExecExtraResourse = -1;
            return true;
        }
        if (unit._heroWork._bHero)
            unit.useHeroicSkill();
        // The flag is read again after useHeroicSkill, so the result follows what that call leaves
        // in it.
        return unit._heroWork._bHero;
    }

    static void CountSpent(PlayerManager party, CharaBehavior unit, int spent)
    {
        unit._param.SkillUsedMana += spent;
        party.SkillUsedMana += spent;
        // The same amount goes to the unit, to the party and to each present member, so these are
        // separate tallies and must not be added together.
        foreach (var member in Arena.Present(eCharaType.PLAYER))
        {
            member._param.PtSkillUsedMana += spent;
            member._param.OnUseSkillAbilityManaSpend(unit);
        }
    }

    void Announce(CharaBehavior unit, int patternId, int chain, int mana)
    {
        var (param, cutIn, chara) = (unit._param, _panelSpSkillCutIn, unit._param._CharaParameter);
        // The union and denju branches leave look and buddy as they are here, so they get the
        // plain sound and Darken is given no buddy.
        var (look, voice, buddy) = (CutinType.Normal, (string?)null, (CharaBehavior?)null);
        if (unit._unionSkillRequest)
        {
            var union = unit._charaStatus.GetEnchantUnionSkillParam();
            // With no lines to draw from, the line is null: the cut-in gets an empty message and
            // no voice is played.
            var line = union._voiceList is { Count: > 0 } lines ? lines[Arena.LookDraws.Next(lines.Count)] : null;
            cutIn.SetUnionSkillCutIn(param.cid, line?.message ?? "", chain, union._fromCharaBehavior?._param.cid ?? 0);
            voice = line?.voiceName;
        }
        else if (unit._denjuSkillRequest)
        {
            cutIn.SetDenjuCutIn(param, chain, param.supporterCID);
            voice = chara?.DenjuVoice;
        }
        else
        {
            var patterns = unit._heroicSkillRequest && unit.haveHeroicSkill() ? param.heroicListPattern : param._listPattern;
            // If several entries share the id, the last one wins. An id below 1 gives no pattern,
            // so LookOf and the cut-ins below must cope with null.
            var pattern = patternId >= 1 ? patterns.Select(static entry => entry._pattern).LastOrDefault(entry => entry.patternid == patternId) : null;
            look = PanelSpSkillCutIn.LookOf(pattern);
            // This branch reads the pattern's text without a check, so LookOf must not return
            // UnionOrder for a null pattern.
            if (look == CutinType.UnionOrder)
            {
                cutIn.SetUnionOrderCutIn(param.cid, pattern!.skilltext, chain);
                param.isUsedUnionSkill = true;
                // The order uses up the choice for all player units, not just for the one that
                // gave it.
                Arena.Units(eCharaType.PLAYER).ForEach(static member => member._param.isSelectUnionSkill = false);
            }
            else if (look == CutinType.Normal)
                cutIn.SetCutIn(param, chain, pattern);
            else
                cutIn.SetSympathyCutIn(unit, chain, pattern, mana, look);
            voice = chara is null ? null : CharaBehavior.GetSkillVoiceName(chara, pattern);
            buddy = unit.buddyChara is { IsAlive: true, _isSubCharacter: true } ? unit.buddyChara : null;
        }
        CameraManager.Get()?.SetZoom(unit.Position + ZoomOffset, StageSeconds);
        // The comparison relies on the order of CutinType: Sympathy and whatever follows it get
        // the other sound.
        Sfx.Play(look >= CutinType.Sympathy ? "SE_HISSATSU_SYMPATHY" : "SE_HISSATSU");
        if (chara is not null && !string.IsNullOrEmpty(voice))
            SoundManager.GetSePlayer().PlayVoice(voice, default, 1);
        Darken(unit, buddy);
    }

    static void Darken(CharaBehavior? unit, CharaBehavior? buddy) =>
        GroundManager.Get()?.SetColorMode(eBgColorMode.SkillExec, unit, buddy, Hud.DarkField, Hud.DarkUnits, StageSeconds);

    public void OnClickInitiationSkill()
    {
        if (_panelCharaInfo.GetCurrentChara()?._param is not { hasDenjuSkill: true } param)
            return;
        // The flag also matters for payment: while it is set, IsValidExtraResourseSkill is false
        // for this unit.
        _panelCharaInfo.SetDenjuButtonOnOff(param.isSelectDenjuSkill = !param.isSelectDenjuSkill);
        Sfx.Play("SE_DENJU_CHANGE");
    }

    public void OnClickUnionSkill()
    {
        if (_panelCharaInfo.GetCurrentChara()?._param is not { hasUnionSkill: true } param)
            return;
        _panelCharaInfo.SetUnionSkillButtonOnOff(param.isSelectUnionSkill = !param.isSelectUnionSkill);
        Sfx.Play("SE_DENJU_CHANGE");
    }

    /// <summary>The range button.</summary>
    public void OnPressSpSkill() => _dragMarker.DispSkillRange();

    /// <summary>The party's special skill; it takes effect when its cut-in is over.</summary>
    public void OnClickVeylornSkill()
    {
        // A cut-in that still stands turns the press down, so the skill cannot be started twice.
        if (!_panelBattleGUI._veylornSkillButton.IsEnabled || _veylornCutIn)
            return;
        _panelBattleGUI.SetVeylornSkillButton(true);
        Darken(null, null);
        // Recorded at the press, while the skill itself waits for VeylornCutInEnd.
        DataManager.battle.UseVeylornSkill = 1;
        VeylornSkillCutIn();
    }

    void VeylornSkillCutIn()
    {
        _veylornCutIn = Templates.Create<PanelVeySkillCutIn>("Battle/Panel_VeySkillCutIn", _nullCutIn);
        _veylornCutIn?.Initialize(VeylornCutInEnd);
    }

    void VeylornCutInEnd()
    {
        PlayerManager.Get()?.ExecVeylornSkill(1);
        PlayerManager.Get()?.ExecAbilityVeylornSkillBonus();
        _veylornCutIn?.Object.Destroy();
        EnableInput(true, true, true, true, true);
    }

    /// <summary>A continue gives it back.</summary>
    public void ResetVeylornSkill()
    {
        _panelBattleGUI.SetVeylornSkillButton(false);
        // A cut-in left standing would make OnClickVeylornSkill refuse the next press.
        _veylornCutIn?.Object.Destroy();
        PlayerManager.Get()?.ResetVeylornSkill();
    }
}
