/*
 * Runs a change in two stages that share _mutation and _formerSelf. MutateOnHit, or a direct call
 * of setMutate, only records the order in _mutation; updateMutate then counts its time, has Swap
 * exchange numbers, weapons and body halfway through, and clears the order at the end. Swap leaves
 * a snapshot in _formerSelf, which outlives the change and is what mutateReturnOrginal restores
 * from. Both directions rewrite _param first, then see to body and weapons, and only then call
 * BeginAnew.
 */
using System.Numerics;

namespace Veylorn;

// An enemy takes on the body, the numbers and the skills of a party member.
public sealed partial class CharaBehavior
{
    /// <summary>
    /// With MutateTime at one second the shares read as seconds too: the body is exchanged once
    /// past 0.5, flickers until 0.9, and the change ends past 1.
    /// </summary>
    const float MutateTime = 1, SwapShare = 0.5f, BlinkShare = 0.9f;

    /// <summary>Which part of a face's picture is drawn distorted, and how; by <see cref="eMutateFacePtn"/>.</summary>
    static readonly Vector4[] MutateFaces = [new(1, 1, 0, -0.05f), new(1.3f, 1.3f, 0, -0.04f), new(1, 1, -0.05f, 0)];

    /// <summary>
    /// AutoSkill is the copying unit's own ability row, read when the order is given, before Swap
    /// writes the original's build over _param.
    /// </summary>
    sealed record Mutation(CharaBehavior Original, float Attack, float Move, float Guard, float Hp, skillParameter? AutoSkill)
    {
        public float Time;
        public int _nCount;
        public bool IsSwapped;
    }

    /// <summary>What the unit was before.</summary>
    sealed record FormerSelf(BattleParam Param, SceneObject? Weapon1, SceneObject? Weapon2);

    /// <summary>
    /// Set only while a change runs, whereas _formerSelf stays from the swap until the return.
    /// MayCopy refuses a new copy while either is set.
    /// </summary>
    Mutation? _mutation;
    FormerSelf? _formerSelf;

    public bool isMutating => _mutation is not null;
    public bool isMutated => _formerSelf is not null;
    public eMutateFacePtn MutateFacePtn { get; private set; } = eMutateFacePtn.NONE;

    public static void setMutateFaceShader(Material? mat, eMutateFacePtn ptn)
    {
        // The cast turns NONE, -1, into a huge unsigned number, so one comparison sends both it
        // and MAX, 3, to the undistorted picture and keeps the index inside the table.
        var isPlain = (uint)ptn >= MutateFaces.Length;
        mat?.Set("_MutateRange", isPlain ? Vector4.Zero : new(0.01f, 0.01f, 0.3f, 0.45f));
        mat?.Set("_MutateScaleOffset", isPlain ? new(1, 1, 0, 0) : MutateFaces[(int)ptn]);
    }

    public void setMutateFacePtn(Material? mat, eMutateFacePtn ptn) => setMutateFaceShader(mat, MutateFacePtn = ptn);

    /// <summary>The factors are those of the copy against its original; 0 counts as 1.</summary>
    public void setMutate(CharaBehavior chara, float attack = 1, float move = 1, float guard = 1, float hp = 1) =>
        _mutation = new(chara, OrOne(attack), OrOne(move), OrOne(guard), OrOne(hp), _param.GetAbility(ABILITY_TYPE.MutateAutoskill));

    /// <summary>Back to what it was, with all its HP.</summary>
    public void mutateReturnOrginal()
    {
        if (_formerSelf is not { } self)
            return;
        _charaStatus.ClearChangeForm();
        _param.CopyBuild(self.Param);
        _param.SetFullHp(self.Param.hpMax);
        _param.RestartAbilities();
        WeaponModelCtrl1.DestroyWeapon();
        WeaponModelCtrl2.DestroyWeapon();
        // The copy's body is switched off before BodyTransform is read, so that the former weapons
        // go to the hands of the former body; only then is the copy destroyed.
        SetEnableDispBodyType(eCharaDispBodyType.Mutate, false, _bodyLocalScale.X);
        Arm(BodyTransform!, self.Weapon1, self.Weapon2);
        _bodies[(int)eCharaDispBodyType.Mutate]?.body.Destroy();
        (_bodies[(int)eCharaDispBodyType.Mutate], _formerSelf, _mutation) = (null, null, null);
        _charaStatus.ResetStatus(false, false);
        charaMat?.resetCharaMaterial();
        BeginAnew();
    }

    /// <summary>Some enemies copy whoever strikes them, some whomever they strike.</summary>
    void MutateOnHit(CharaBehavior target, bool isSkill)
    {
        const int byBlows = 0, bySkills = 1, byBoth = 2;
        if (!target.IsAlive)
            return;
        if (!isSkill && target.MayCopy(this) && target._param.GetAbility(ABILITY_TYPE.Mutate) is { } struck)
            target.Copy(this, struck);
        // param5 picks the strikes that count: with 1, an ordinary blow is compared with 0 and
        // leaves here while a skill passes; 2 lets both through.
        if (!MayCopy(target) || _param.GetAbility(ABILITY_TYPE.AttackMutate) is not { } row
            || ((int)row.param5 != byBoth && (int)row.param5 != (isSkill ? bySkills : byBlows)))
            return;
        Copy(target, row);
        BattleEffectManager.Get()?.SetParticleSystem("Prefab/BtEffect_SP_MagicHoming_Nml2", target.Position, Vector3.One)
            ?.Add<HomingEffect>().InitializeTime(null, null, this, 0.45f, 0);
    }

    bool MayCopy(CharaBehavior other) => !IsPlayer && !isMutated && !isMutating && other.IsAvailableCopy;

    void Copy(CharaBehavior original, skillParameter row)
    {
        setMutate(original, row.param1, row.param2, row.param3, row.param4);
        original.dispExclamation();
    }

    void updateMutate(float dt)
    {
        if (_mutation is not { } work)
            return;
        // Until the swap the original must stay alive, or the change is dropped with nothing
        // exchanged; afterwards only the unit's own life counts.
        var goesOn = IsAlive && (work.IsSwapped || (work.Original && work.Original.IsAlive));
        var share = (work.Time += dt) / MutateTime;
        // Tested before the time limit, so that one long step, say from 0.4 to 1.2, still swaps
        // before the change finishes.
        if (goesOn && share > SwapShare && !work.IsSwapped)
            Swap(work);
        goesOn &= share <= 1;
        // Odd counts show the body, even ones hide it. From share 0.9 on, or when the change ends,
        // the earlier tests already hold, so the body is shown and the count stands still.
        BodyTransform?.Active = !goesOn || share >= BlinkShare || ++work._nCount % 2 == 1;
        if (goesOn)
            return;
        _mutation = null;
        // A hidden body has dropped its clip.
        if (IsAlive)
            SetState(eCharaState.Wait);
        SetBehaviorIndex(_behaviorArray.Length);
        checkPushWall();
    }

    void Swap(Mutation work)
    {
        work.IsSwapped = true;
        // _param is overwritten in place below, so its build is saved in a separate BattleParam,
        // with full HP whatever the unit has left.
        var (original, own) = (work.Original._param, new BattleParam());
        own.CopyBuild(_param);
        own.SetFullHp(_param.hpMax);
        // A unit that is already a copy when it changes again keeps its first self, not the
        // previous copy.
        _formerSelf ??= new(own, WeaponModelCtrl1.GetNormalWeapon(), WeaponModelCtrl2.GetNormalWeapon());
        _charaStatus.ResetStatus(false, false);
        charaMat?.resetCharaMaterial();

        _param.CopyBuild(original);
        if (!_param.isRaidBoss)
        {
            // With a factor of 2 both maximum and current HP come from HpShare(2), so the copy
            // starts full; with 0.5 the maximum stays the original's and only the current HP is
            // HpShare(0.5). A raid boss keeps its own HP.
            _param.SetFullHp(work.Hp >= 1 ? original.HpShare(work.Hp) : original.hpMax);
            _param.hp = original.HpShare(work.Hp);
        }
        // Attack is worked out from the original's value, but speed and guard below scale what
        // CopyBuild has just put into _param, so they must follow it.
        _param.normalAtk = SaturationUtils.CastToInt(work.Attack * original.normalAtk);
        _param.moveSpeed *= work.Move;
        (_param.defphysics, _param.defmagic) = (_param.defphysics * work.Guard, _param.defmagic * work.Guard);
        (_param.firstautoSkill, _param.autoSkill) = MimicSkillTimes.Draw(original, work.AutoSkill);
        _param.firstdamageautoSkill = _param.damageautoSkill = 0;
        (_param.moveType, _param.battleType) = original.battleType switch
        {
            BATTLE_TYPE.LONG_ATTACK => (MOVE_TYPE.WEAK, BATTLE_TYPE.LONG_ATTACK),
            BATTLE_TYPE.HEAL => (MOVE_TYPE.STOP, BATTLE_TYPE.HEAL),
            _ => (MOVE_TYPE.WEAK, BATTLE_TYPE.SHORT_ATTACK),
        };
        _param.RestartAbilities();
        // The battle was won while it changed.
        if (Arena.Sequence is not (eBattleSeq.Battle or eBattleSeq.ResultLose or eBattleSeq.ResultTimeUp))
            forceDead();
        WearCopy();
        BeginAnew();
        SetVisible(true);
    }

    void WearCopy()
    {
        var weapon = _param.weaponSkinID > 0 ? _param.weaponSkinID : _param.weaponID;
        if (CharacterFactory.CreateCharacter(_type, _param.cid, weapon, _param) is not [{ } body, var main, var second])
            return;
        // The former weapons are only hidden, because _formerSelf still holds them for the return.
        // This must come before Arm, which puts the new ones into the same holders.
        WeaponModelCtrl1.GetNormalWeapon()?.Active = false;
        WeaponModelCtrl2.GetNormalWeapon()?.Active = false;
        Arm(body, main, second);
        Dress(eCharaDispBodyType.Mutate, body, "MutateBody");
        SetEnableDispBodyType(eCharaDispBodyType.Mutate, true, 0);
    }

    void Arm(SceneObject body, SceneObject? main, SceneObject? second)
    {
        Give(WeaponModelCtrl1, CharacterFactory.getMainWeaponNode(_type, body), main);
        Give(WeaponModelCtrl2, CharacterFactory.getSubWeaponNode(_type, body), second);

        static void Give(CharaWeaponModel holder, SceneObject? hand, SceneObject? weapon)
        {
            // The holder is emptied first, so a null weapon leaves that hand bare.
            holder.Clear();
            holder.SetParentNode(hand);
            weapon?.Active = true;
            holder.SetWeapon(weapon);
        }
    }

    void BeginAnew()
    {
        AIClassSetup(eCharaType.ENEMY);
        _statusGage?._offset3DPosition = GaugeOffset();
    }
}
