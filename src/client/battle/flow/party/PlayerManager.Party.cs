/*
 * Loads the assets of the battle's party and turns its members into units on the field.
 * RequestAssetBundle and GenerateParty both start from PartyMember.OfBattle, so what is loaded and
 * what is built follow the same list. GenerateParty makes parameters, picks a cell and lets
 * GenerateChara create, register and pair each unit, and then runs the abilities that concern the
 * whole party. ContinueParty deletes all units and builds them again the same way. Buddies and
 * summoned heroes can also be made singly; they share the running number _idx.
 */
using System.Numerics;
using static Veylorn.CharacterFactory;

namespace Veylorn;

// The party's files, and its units.
public sealed partial class PlayerManager
{
    const float BuddyGaugeScale = 0.6f;

    int _idx;

    public List<cLoadRequestData> RequestAssetBundle()
    {
        var members = PartyMember.OfBattle();
        var requests = new List<cLoadRequestData>();
        foreach (var member in members.Where(static one => one.IsOwn))
            Request(member, requests);
        // The player's own stay in memory for the next battle; those of an earlier party go.
        AssetBundleManager.Get().ReleaseStaticWithIgnoreList(getFullPathList(requests).ToHashSet());
        // Requested after the release so that their paths are not on the list of what to keep. The
        // caller still gets the requests of both groups.
        foreach (var member in members.Where(static one => !one.IsOwn))
            Request(member, requests);
        return requests;
    }

    /// <summary>
    /// A member whose character is unknown adds no requests.
    /// </summary>
    static void Request(PartyMember member, List<cLoadRequestData> requests)
    {
        if (DataManager.chara.get(member.Card.ID) is not { } chara)
            return;
        var load = new CharacterLoad(requests, eCharaType.PLAYER, isCacheable: member.IsOwn, isDownloadOnly: false);
        load.LoadCharacter(chara, new()
        {
            WeaponId = member.WeaponId, RealWeaponId = member.Card.weaponid, HeroCard = member.IsHero ? member.Card : null, Runes = member.Card.rune_list,
        });
        // A friend's supporter is known by the ids in the friend's data; there is no supporter
        // card, so LoadDenjuSkill is then given null for it.
        var (supporterId, limitBreak) = member.Friend is { } friend ? (friend.sup_cid, friend.initiation_lb) : (member.Supporter?.ID ?? 0, member.Supporter?.limit_break ?? 0);
        if (DataManager.chara.get(supporterId) is { } supporter)
        {
            // The shared skill is requested if this pair has one at this limit break, the bonus
            // skill for any known supporter.
            if (BtlCharaUtil.GetBattleDenju(chara.cid, supporter.cid, limitBreak) is not null)
                load.LoadDenjuSkill(chara, supporter, limitBreak, member.Supporter);
            load.LoadCWBonusSkill(chara, supporter);
        }
        load.LoadCharacter(DataManager.chara.get(chara.buddyId));
    }

    public void ContinueParty()
    {
        // The copy lets units be deleted from Party during the loop.
        foreach (var unit in Party.ToArray())
            _battleManager.deleteCharaBehavior(unit, force: true);
        (_skillChainBonus, _idx) = (0, 0);
        GenerateParty(isContinue: true);
    }

    public void GenerateParty(bool isContinue)
    {
        _bHaveParamUpAbility = _bhaveWaveBonusAbility = false;
        var members = PartyMember.OfBattle();
        // Just the player's own hero passes on skills here; with a hero given by the quest this is
        // null.
        var heroSkills = HeroSkills(members.Find(static one => one is { IsHero: true, IsOwn: true })?.Card);
        // The order of -1 keeps the player's own hero out. A quest's hero has its slot as order
        // and is counted.
        var others = GetOtherAbilityList(members.Where(static one => one.Order >= 0).Select(static one => one.Card.ID));
        var cells = new StartCells(GroundManager.frontLine, GroundManager.groundDepth);
        foreach (var member in members)
        {
            if (member.CreateParam(heroSkills) is not { } param)
                continue;
            // The large field has room for the reserve from the start.
            var enters = !member.IsHero && (!member.IsSub || GroundManager.IsLargeField);
            // Those who don't enter wait one column past the last and use up no start cell.
            var cell = enters ? cells.GetGenerateStartPos(param.jobType, param.Aparam) : (GroundManager.groundWidth, 1);
            var unit = GenerateChara(param, cell, enters, others);
            // The first to enter becomes the selected character, unless there is one already.
            if (enters && !Hud._panelCharaInfo.GetCurrentChara())
                Hud._dragMarker.SelectCharacterDefault(unit);
        }

        var gauge = Hud._panelManaGage;
        if (isContinue)
            RefreshForContinue(gauge);
        gauge.InitManaGageMaxNum();
        var rule = DataManager.battle.rule;
        var hasPresetMana = DataManager.battle.lastMode == BattleMode.Conquest && rule?.preset_mana == 1;
        // Has to stay before the next call, which is handed FieldJobType.
        NoteField();
        PartyAbilityInit(Party, isContinue, gauge, hasPresetMana, FieldJobType);
        if (_battleManager.isAngerRaid && rule is not null)
            gauge.ProduceRandomMana(rule.anger_preset_mana_num);
        PartyAbilityHPCheck();
        PartyAbilityOverHeal();
        PartyAbilityCheck();
        // Comes after the loop because it heals units found in Party, which must be complete by
        // then.
        SetUpHero();
    }

    /// <summary>What abilities do when their holder comes onto the field, on either side.</summary>
    public void setEntryAbility(CharaBehavior unit)
    {
        var param = unit._param;
        if (param.GetAbility(ABILITY_TYPE.EntryBarrier) is { } barrier)
            unit._charaStatus.SetShield(barrier.param1, barrier.flag, (int)barrier.param2, barrier.param5 > 0, barrier.param6 > 0, (int)barrier.param7);
        // Up to three skill ids are kept as text; whatever doesn't parse as a whole number is
        // skipped.
        if (param.GetAbility(ABILITY_TYPE.EntrySkill) is { } skills)
            foreach (var text in (string[])[skills.str0, skills.str1, skills.str2])
                if (int.TryParse(text, out var pattern))
                    unit.RequestSkillAtId(pattern, isDeadAutoSkill: false);
        if (param.haveAbility(ABILITY_TYPE.AutoSkill))
            param.ExecAutoSkill(AutoSkillFlag.Entry);
        // The skill row must have the right ability and a runner must be available. The runner
        // learns its unit before it gets the entry skill.
        if (DataManager.skill.get(param._CharaParameter?.s_ability ?? 0) is { ability: ABILITY_TYPE.SA_EntrySkill } entry
            && bhSkillUtil.initializeSkillUtil(SKILL_TYPE.DO_MOTION) is { } runner)
        {
            runner.initialize_param(SKILL_TYPE.DO_MOTION, unit);
            runner.OnEntrySkillAbility(entry);
        }
    }

    /// <returns>None without a character.</returns>
    public CharaBehavior? GenerateCallBuddy(int cid, int x, int z, CharaBehavior attacker) => GenerateBuddy(cid, (x, z), attacker, enters: true, isNPC: false, null);

    /// <returns>None unless the player has that card.</returns>
    public CharaBehavior? GenerateSummonHero(long cardIndex, int cid, int x, int z)
    {
        var param = new BattleParam();
        if (cid == 0 || DataManager.user.player?.GetCardInfoByIndex(cardIndex) is not { } card || !param.CreateHero(card, cid, false, false, false, false, false))
            return null;
        // Joins without Register, so it gets neither the appearing mode nor the sympathy check. It
        // walks in to its cell instead.
        var hero = CreateUnit(param, (x, z), null);
        _battleManager.addCharaBehavior(hero, isActive: true);
        hero.SetState(eCharaState.Walk);
        (hero._isMoveReq, hero._moveTarget) = (true, GroundManager.GetPos(5, 1));
        param.CreateCharaParamInitialize();
        return hero;
    }

    CharaBehavior GenerateChara(BattleParam param, (int X, int Z) cell, bool enters, List<skillParameter> others)
    {
        var unit = CreateUnit(param, cell, others);
        Register(unit, enters);
        // The buddy is created and linked before the entry abilities of its main character run.
        // One that can't be selected loses its collider and job marker, so that it takes no
        // touches in the other's place.
        if (GenerateBuddy(param._CharaParameter?.buddyId ?? 0, cell, unit, enters, param.isSPHelper, others) is { isSelectableChara: false } buddy)
        {
            buddy.sphereCollider?.Enabled = false;
            buddy._marker?.SetVisibleJobMarker(false);
        }
        setEntryAbility(unit);
        param.CreateCharaParamInitialize();
        return unit;
    }

    CharaBehavior CreateUnit(BattleParam param, (int X, int Z) cell, List<skillParameter>? others)
    {
        var unit = CreateCharaBehaviorByParam(eCharaType.PLAYER, param, $"Chara #{_idx}", cell.X, cell.Z, _battleManager._Group_Chara, others);
        unit._index = _idx++;
        return unit;
    }

    /// <summary>
    /// Gives null for a cid of 0 or if CreateBuddy refuses. Otherwise both are linked to each other
    /// before the buddy is registered.
    /// </summary>
    CharaBehavior? GenerateBuddy(int cid, (int X, int Z) cell, CharaBehavior main, bool enters, bool isNPC, List<skillParameter>? others)
    {
        var (own, param) = (main._param, new BattleParam());
        if (cid == 0 || !param.CreateBuddy(own._cardInfo, cid, own.isHelper, own.isFriend, own.isMaster, own.isDisciple, isNPC))
            return null;
        Vector3 offset = bhMoveToBuddy.GetOffset(param.jobType, own.jobType);
        var buddy = CreateCharaBehaviorByParam(eCharaType.PLAYER, param, "Chara_2in1", cell.X, cell.Z, _battleManager._Group_Chara, others, offset);
        // A buddy uses up a number without being given it as _index here: after "Chara #0" with a
        // buddy comes "Chara #2".
        _idx++;
        main.SetBuddyChara(buddy, isSub: false);
        buddy.SetBuddyChara(main, isSub: true);
        Register(buddy, enters);
        buddy._statusGage?.Object.LocalScale = new(BuddyGaugeScale);
        param.CreateCharaParamInitialize();
        return buddy;
    }

    /// <summary>
    /// Waiting units are registered as inactive and skip the appearing mode, but their sympathy
    /// abilities are still checked.
    /// </summary>
    void Register(CharaBehavior unit, bool enters)
    {
        _battleManager.addCharaBehavior(unit, enters);
        if (enters)
            unit.SetExBehaviorMode(eBehaviorMode.exAppearRight);
        unit.checkHaveSympathyAbility();
    }

    void RefreshForContinue(PanelManaGage gauge)
    {
        if (!GroundManager.IsLargeField)
            gauge.RefreshManaList();
        gauge.RemoveScrapMana();
        // A chain of 0 stands for a wave's start, so a hero who is due comes in again at once.
        // Party must be filled before this.
        AppearHeroicSkill(0);
        SympathySkillCount = 0;
        updateSympathySkillCount();
        foreach (var unit in Party)
        {
            var param = unit._param;
            // Holders of AddSuperSkill start with a full gauge, and AddSuperSkill2 adds the
            // overflow on top. AddSuperSkill2 alone changes nothing here.
            if (param.haveAbility(ABILITY_TYPE.AddSuperSkill))
                param.sskillGauge = Constants.SUPER_SKILL_GAUGE_MAX + (param.haveAbility(ABILITY_TYPE.AddSuperSkill2) ? param._overSSkillGageMax : 0);
            MakeSympathyReady(unit);
        }
    }
}
