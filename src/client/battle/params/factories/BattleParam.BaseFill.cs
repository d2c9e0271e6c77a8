/*
 * Fills a unit from its character's row, before cards, roles and growth can change it. CreateByID
 * finds the row and has the Copy methods take over body, attack and skill; then come hit points,
 * weapon and shield, and on request the character's own abilities. The row stays in
 * _CharaParameter, from which ability_upskilling later takes its base values. SetRoles belongs
 * after CreateByID, which clears most of the roles.
 */
namespace Veylorn;

// What every factory begins with: the character's own row.
public sealed partial class BattleParam
{
    /// <summary>Cards and rows keep their attack in tenths.</summary>
    const float AttackUnit = 0.1f;

    /// <returns>False for an unknown character; the unit is then left out of the battle.</returns>
    public bool CreateByID(int chara_id, bool bInitSkill, eCharaType chara_type)
    {
        // An unknown id ends the call before any field has changed.
        if (DataManager.chara.get(chara_id) is not { } row)
            return Refuse("charaParameter not found! ID:" + chara_id);

        (_CharaType, _CharaParameter, cardIndex) = (chara_type, row, -1);
        // Roles given earlier are lost here, except isMaster and isDisciple, which keep their
        // values.
        isHelper = isFriend = isSPHelper = isHero = false;
        // This must precede TakeShield, which reads the job that is copied here.
        CopyBody(row);
        CopyAttack(row);
        CopySkill(row);
        SetFullHp(row.inihp);
        (weaponID, weaponLV, lv) = (row.weaponid, 1, 1);
        // A character without a weapon row gets no attack flags from it.
        weaponTypeAttackFlag = row.CacheWeaponParamerter is { } weapon ? Constants.WeaponKind2AttackFlag(weapon.type) : 0;
        TakeShield(row);
        if (bInitSkill)
        {
            // The new rows go behind those already listed, and the list must be complete before
            // setupAbility works on it.
            setListSkill([.. _listSkill, .. OwnAbilities(row)]);
            setupAbility();
        }
        return true;
    }

    /// <summary>
    /// Gives false in every case, so that a caller can log the reason and give up in a single
    /// return.
    /// </summary>
    static bool Refuse(string why)
    {
        Log.ErrorOnce("Assertion Failed!! " + why);
        return false;
    }

    // The first id is the kind of the character's skill.
    static IEnumerable<skillParameter> OwnAbilities(charaParameter row) => ValidRows(row.skillid.Skip(1));

    /// <summary>
    /// A factor of exactly 0 means that the row sets none; taken literally it would wipe out
    /// whatever it multiplies.
    /// </summary>
    static float OrOne(float factor) => factor == 0 ? 1 : factor;

    /// <summary>
    /// Normal and skill attack start out equal; a caller that wants them to differ must change one
    /// afterwards.
    /// </summary>
    void SetAttack(float value) => normalAtk = skillAtk = SaturationUtils.CastToInt(value);

    /// <summary>
    /// Sets all five roles at once, so a role that isn't passed as true is taken away. isHero isn't
    /// among them and has to be set separately.
    /// </summary>
    void SetRoles(bool bHelper, bool bFriend, bool bMaster, bool bDisciple, bool bNPC)
    {
        isHelper = bHelper;
        isFriend = bFriend;
        isMaster = bMaster;
        isDisciple = bDisciple;
        isSPHelper = bNPC;
    }

    void CopyBody(charaParameter row)
    {
        (dispName, cid, hpflag, Aparam) = (row.name, row.cid, row.hpflag, row.Aparam);
        (jobType, moveType, battleType, genderType) = (row.jobtype, row.movetype, row.battletype, (GENDER_TYPE)row.gender);
        (moveSpeed, fieldMoveSpeed, bodyRadius) = (row.movspeed, 1, row.bodyrange);
        guardRate = row.guard;
        guardBonus = row.defbonus;
        (weakFlag, defphysics, defmagic) = (row.weakflag, row.defphysics, row.defmagic);
        (modelName, motionID, effectFlag, gaugeoffset) = (row.model_name, row.motionid, row.effectid, row.hp_offset);
        // A motion that the list doesn't know leaves the bone type empty rather than null.
        boneType = DataManager.motionlist.Get(motionID)?._boneType ?? "";
    }

    void CopyAttack(charaParameter row)
    {
        // An iniap of 1250 makes an attack of 125.
        SetAttack(row.iniap * AttackUnit);
        attackSpeed = row.atkspeed;
        shotSpeed = row.shotspeed;
        attackRadius = row.atkrange;
        attackFlag = row.attackflag;
        criticalRate = row.critical;
        (revision, CRIrevision) = (OrOne(row.revision), OrOne(row.CRIrevision));
        (atknumber, CRInumber) = (row.atknumber == 0 ? 1 : row.atknumber, row.CRInumber == 0 ? 1 : row.CRInumber);
    }

    /// <summary>
    /// The first of the row's skill ids is cast to the kind of skill, and a row without ids gives
    /// kind 0. The numbers, texts and patterns that go with it are copied unchanged.
    /// </summary>
    void CopySkill(charaParameter row)
    {
        (atvSkillID, skillCost, skillText) = ((SKILL_TYPE)row.skillid.FirstOrDefault(), row.skill_cost, row.sptext);
        (firstautoSkill, autoSkill, firstdamageautoSkill, damageautoSkill) = (row.firstautoskill, row.autoskill, row.fd_autoskill, row.d_autoskill);
        (skillparam0, skillparam1, skillparam2, skillparam3, skillparam4) = (row.skillparam0, row.skillparam1, row.skillparam2, row.skillparam3, row.skillparam4);
        (skillparam5, skillparam6, skillparam7, skillparam8, skillparam9) = (row.skillparam5, row.skillparam6, row.skillparam7, row.skillparam8, row.skillparam9);
        (skillflag, skillflag1, iparam0, iparam1) = (row.skillflag, row.skillflag1, row.iparam0, row.iparam1);
        (str0, str1, str2, str3, str4, str5) = (row.str0, row.str1, row.str2, row.str3, row.str4, row.str5);
        (pattern0, pattern1, pattern2, pattern3, pattern4) = (row.pattern0, row.pattern1, row.pattern2, row.pattern3, row.pattern4);
        (pattern5, pattern6, pattern7, pattern8) = (row.pattern5, row.pattern6, row.pattern7, row.pattern8);
        (SPMotionName, SPChargeMotionName, SPChargeTime) = (row.spmotname ?? "", row.chargemotion, row.charge);
    }

    void TakeShield(charaParameter row)
    {
        // Only the shield job can get a shield, whatever others carry. The second weapon is asked
        // first, so with shields in both places the index is 2; with one in the first place alone
        // it is 1, and without any -1.
        ShieldNodeIndex = jobType != JOB_TYPE.SHIELD ? -1
            : row.CacheWeaponParamerter2?.type == WeaponKind.SHIELD ? 2
            : row.CacheWeaponParamerter?.type == WeaponKind.SHIELD ? 1
            : -1;
        // Both places, 1 and 2, count as having a shield; -1 doesn't.
        UseShield = HaveShield = ShieldNodeIndex > 0;
        ShieldLife = UseShield ? 1 : 0;
    }
}
