using System.Numerics;

namespace Veylorn;

// A character as a unit on the field.
public static partial class CharacterFactory
{
    const string SkeletonPath = "Character/Model/char_skeleton_body";

    /// <summary>The rim of the shadow. The party has none: it stands in the frames of its jobs.</summary>
    static readonly Color PartyMark = Color.Clear, EnemyMark = new(1, 0.28f, 0.25f);

    /// <param name="offset">From the cell's middle.</param>
    public static CharaBehavior CreateCharaBehaviorByParam(eCharaType type, BattleParam param, string name, int x, int z, SceneObject? parent,
        IEnumerable<skillParameter>? otherAbilities = null, Vector3 offset = default)
    {
        var place = GroundManager.GetPos(x, z) + offset;
        place.X = GroundManager.ClampPosX(place.X);
        var unit = Templates.Create("Battle/Field/Unit", parent)!.Add<CharaBehavior>();
        (unit.Object.Name, unit.Position, unit._startPos, unit._moveTarget) = (name, place, place, place);
        (unit._type, unit._param, param.myCharaBehavior) = (type, param, unit);
        unit.SetPlayPhysics(true);
        unit.ScopeObject = unit.Object.Child("Scope")!;
        unit.ScopeObject.Active = !param.Aparam.Has(ACTION_FLAG.NOTASHADOW);
        unit.ScopeObject.GetBelow<Renderer>()!.Material!.Color = type == eCharaType.PLAYER ? PartyMark : EnemyMark;

        var made = CreateCharacter(type, param.cid, param.weaponSkinID > 0 ? param.weaponSkinID : param.weaponID, param, otherAbilities);
        var body = made[0]?.GetBelow<Renderer>() ? made[0]! : CreateStandIn(type, param, made[0]);
        getMainSubWeaponNode(type, body, out var mainHand, out var subHand);
        unit.WeaponModelCtrl1.SetParentNode(mainHand);
        unit.WeaponModelCtrl2.SetParentNode(subHand);
        unit.WeaponModelCtrl1.SetWeapon(made[1]);
        unit.WeaponModelCtrl2.SetWeapon(made[2]);
        GiveSpareWeapons(unit);
        CharaBodySetting(type, param, unit, body, out var material, out var player, out var sphere);
        unit.initDefaultBodyDataObject(body, material, player, sphere);
        unit.Initialize();
        return unit;
    }

    public static SceneObject? CreateSkeleton() => Resources.Load<SceneObject>(SkeletonPath)?.Clone();

    /// <summary>Anybody may be turned to bone in the middle of a fight, when no frame has time to make that body.</summary>
    public static void PrepareSkeleton() => Artwork.PrepareModel(SkeletonPath);

    public static bool CanAppear(CharaBehavior unit) => unit.charaAnim?[AppearState] is not null;

    /// <summary>Fits a body to a unit, which may have several.</summary>
    public static void CharaBodySetting(
        eCharaType type, BattleParam param, CharaBehavior unit, SceneObject body, out CharaMaterial charaMat, out ClipPlayer charaAnim, out SphereCollider sphereCollider)
    {
        var isBoss = param.isBigBossType && !param.Aparam.Has(ACTION_FLAG.NORMALSHADOW);
        if (isBoss && unit.ScopeObject is { } scope)
            (scope.LocalPosition, scope.LocalScale) = (new(-0.4f, 0.002f, -1.05f), new(4.9f, 1, 1.2f));
        var offset = isBoss ? GroundManager._vOffsetBoss : GroundManager._vOffsetChara;
        // On the ground itself the perspective would part it from the feet, the more the nearer to the screen's edge.
        unit.ScopeObject?.Child("Shadow")?.Position = unit.Position + offset;
        (charaMat, charaAnim, sphereCollider) = FitBody(type, unit.Object, body, offset);
        charaAnim.InSteps = true;
        var events = body.GetOrAdd<CharaMotionEvent>();
        events.Initialize(unit, param.boneType, param.effectFlag, type);
        events.SetBattleParam(param);
    }

    /// <param name="bombType">1 for the second look.</param>
    public static SceneObject? createBombModel(int bombType)
    {
        if (Resources.Load<SceneObject>($"Effect/Prefab/BtEffect_SP_Mine_0{(bombType == 1 ? 2 : 1)}") is not { } mine)
            return null;
        var bomb = new SceneObject("BombObj");
        var body = mine.Clone(bomb, "BombBody");
        (body.LocalPosition, body.LocalAngles) = (GroundManager._vOffsetFieldObject, new(45, 0, 0));
        return bomb;
    }

    static (CharaMaterial, ClipPlayer, SphereCollider) FitBody(eCharaType type, SceneObject owner, SceneObject body, Vector3 offset)
    {
        body.SetParent(owner, keepPlace: true);
        (body.Name, body.Tag, body.LocalPosition, body.LocalRotation) = ("cha_body", "Character", offset, Quaternion.Identity);
        if (type == eCharaType.PLAYER)
            body.Layer = Layers.Of("Player");
        // It measures the body, which must still stand upright.
        var material = body.Add<CharaMaterial>();
        var sphere = body.Add<SphereCollider>();
        sphere.Radius = material.GetBoundsRadius() / body.LocalScale.Y;
        sphere.Center = Vector3.UnitY * sphere.Radius;
        material.InitDirection(type);
        material.ApplyDirection();
        return (material, body.GetOrAdd<ClipPlayer>(), sphere);
    }

    /// <summary>Without its model a unit still fights, as a skeleton: that one comes with the game.</summary>
    static SceneObject CreateStandIn(eCharaType type, BattleParam param, SceneObject? empty)
    {
        empty?.Destroy();
        var player = (CreateSkeleton() ?? new SceneObject("StandIn")).GetOrAdd<ClipPlayer>();
        player.PlayAutomatically = false;
        setAnimations(param._CharaParameter ?? new(), type, player, param, -1, null);
        return player.Object;
    }

    static void GiveSpareWeapons(CharaBehavior unit)
    {
        var param = unit._param;
        if (param is { hasDenjuSkill: true, denju.weaponChange: true })
        {
            unit.WeaponModelCtrl1.SetWeaponDenju(CreateWeapon(param.denjuWeponId1));
            unit.WeaponModelCtrl2.SetWeaponDenju(CreateWeapon(param.denjuWeponId2));
        }
        if (param._CharaParameter is not { } chara)
            return;
        if (SetWeapon_sub_Boss2_skill(unit, SkillLook.Of(chara)))
            return;
        foreach (var pattern in chara.GetBossPatternList().Concat(param.GetSAutoMotionSkillBossPatternList() ?? []))
            SetWeapon_sub_Boss2_pattern(unit, pattern);
    }

    static void SetWeapon_sub_Boss2_pattern(CharaBehavior unit, int patternId)
    {
        foreach (var step in SkillLook.StepsOf(patternId))
            SetWeapon_sub_Boss2_skill(unit, SkillLook.Of(step));
    }

    /// <summary>A hand holds one weapon for another form: the last that a skill names for it.</summary>
    /// <returns>Whether the skill is of the kind that brings any.</returns>
    static bool SetWeapon_sub_Boss2_skill(CharaBehavior unit, SkillLook skill)
    {
        if (skill.Kind != SKILL_TYPE.CHANGE_FORM2)
            return false;
        if (CreateWeapon(skill.FormWeapons.Main) is { } main)
            unit.WeaponModelCtrl1.SetWeaponChangeForm(main);
        if (CreateWeapon(skill.FormWeapons.Sub) is { } sub)
            unit.WeaponModelCtrl2.SetWeaponChangeForm(sub);
        return true;
    }
}
