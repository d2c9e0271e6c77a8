/*
 * Turns a card into a party member, in an order that decides the numbers. The card's base values
 * come first, then the supporter's percentages, the mode's factors, the weapon and skill rows, the
 * HP abilities, and last the flat HP of weapon and limit. The unit's fields carry the running
 * values from step to step, so moving a step changes what the later ones multiply.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// A member of the party, made from a card.
public sealed partial class BattleParam
{
    /// <returns>False without a card or its character; the unit is then left out of the battle.</returns>
    public bool CreatePlayer(CardInfo? info, bool bHelper = false, bool bFriend = false, bool bMaster = false, bool bDisciple = false,
        bool bNPC = false, bool bHero = false, bool bSpParty = false, bool bOwnHelper = false, FriendInfo? friend_info = null,
        int belovedLv = 0, int partyOrder = -1, IReadOnlyList<skillParameter>? heroSkillParam = null, CardInfo? supinfo = null)
    {
        (PartyOder, _cardInfo) = (partyOrder, info);
        if (info is null)
            return Refuse("CardInfo is null");
        if (!CreateByID(info.ID, false, eCharaType.PLAYER))
            return false;
        SetRoles(bHelper, bFriend, bMaster, bDisciple, bNPC);
        (isHero, isSpParty, isOwnHelper) = (bHero, bSpParty, bOwnHelper);
        (cardIndex, lv) = (info.idx, info.lv);
        // What a quest lends comes from no box.
        if (cardIndex == 0 && !bNPC && friend_info?.IsDeletedAccount() != true)
            DebugUtils.AssertionFailed("無効なCardIndexが指定されました:" + cardIndex);

        belovedAtk = belovedHp = CharaFavorStatusTable.BonusOf(belovedLv);
        hp = hpMax = SaturationUtils.Add(info.HP, belovedHp);
        normalAtk = skillAtk = SaturationUtils.Add(info.ATK, belovedAtk);
        // The supporter's percentage is taken of the card and beloved values, and the mode then
        // multiplies the sum: 1000 HP with 10 percent is 1100, and a factor of 1.5 makes 1650.
        var (supporterRows, crossWorld) = TakeSupporter(FindSupporter(info, friend_info, supinfo));
        InitlizeHeroicSkill(info);
        ApplyModeToPlayer(info);

        // PowerUpByWeapon relies on the WeaponParam set here.
        TakeWeapon(info);
        SetRows([.. ValidRows(info.skillid), .. supporterRows, .. GearAbilities(info), .. GrantedAbilities(crossWorld, heroSkillParam)]);
        PowerUpByWeapon(info);
        ability_upskilling(normalAtk);

        updateAbilityAlwaysTypeHP(TargetStage, TargetEneset, TargetRaidID, Always, Always3);
        // weaponHP is set by PowerUpByWeapon and added flat, so no mode factor enlarges it.
        AddHp(weaponHP);
        FinishPartyUnit();
        InitializeUnionSkill(_CharaParameter!);
        initializeSympathySkill();
        // A continued battle is left out, so this call does not raise the maximum again.
        if (Aparam.Has(ACTION_FLAG.MANAEXTEND) && BattleManager.Get() is { } battle && !battle.IsContinued())
            Arena.Mana?.AddManaGageMaxNum_BattleStart();
        return true;
    }

    /// <summary>The last step, once the unit and its gauge exist.</summary>
    public void CreateCharaParamInitialize()
    {
        startSAutoMotionManaGet();
        startCountManaGet();
    }

    void ApplyModeToPlayer(CardInfo card)
    {
        // This call also fills the _condition and _limited fields that the lines below multiply
        // in.
        var mode = TakeModeFactors(card, asBuddy: false);
        defphysics *= mode.Debuff.Defence * (mode.Uzu.Defence * _condition_defphysics);
        defmagic *= mode.Debuff.Defence * (mode.Uzu.Defence * _condition_defmagic);
        moveSpeed *= mode.Debuff.Speed * (mode.Uzu.Speed * (_condition_movspeed * _limited_mov));
        SetFullHp(SaturationUtils.CastToInt(hp * mode.Hp));
        SetAttack(normalAtk * AttackUnit * (mode.Debuff.Attack * (mode.CoverWeapon * (mode.HomeJobAttack * mode.InnerAttack))));
    }

    void SetRows(List<skillParameter> rows)
    {
        // addSubAbility can put another list in rows, so the unit must store rows only after it.
        addSubAbility(ref rows);
        setListSkill(rows);
        setupAbility();
    }

    void AddHp(int amount) => SetFullHp(SaturationUtils.Add(hpMax, amount));

    void FinishPartyUnit()
    {
        // _limited_hp is cut to whole HP, and a negative one counts as 0.
        AddHp(Math.Max((int)_limited_hp, 0));
        makeExAttackPatternList();
        initHealerParam();
    }
}
