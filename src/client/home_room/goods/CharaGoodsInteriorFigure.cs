/*
 * Puts a character on the stand, frozen at one moment of a clip, or shows the dummy when there is
 * nobody to show. Show settles the form and the scale, then takes either a ready-made template or
 * ShowModel, which loads body, clip and weapons together, poses and arms the copy, and attaches
 * it. Both ways load through the base class, which leaves a failure in _loadErrorNo and so ends
 * the routine early.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A stand on which a character's model stands still in one moment of a motion, with its weapons.</summary>
public sealed class CharaGoodsInteriorFigure : CharaGoodsInteriorBase
{
    /// <summary>From the second on, in the order of <see cref="MotionSet.BaseClips"/>.</summary>
    public enum FigureMotionType { kNone, kWait, kWaitWarn, kWalk, kWalkWarn, kAtk, kAtk2, kShot, kShot2, kGuard, kStun, kCollision, kDmgS, kDmgL, kDeath, kWin }

    /// <summary>Another shape that a character can take.</summary>
    /// <param name="Hands">1: it holds nothing; 2: nothing in the main hand.</param>
    sealed record ChangeForm(string Model, int MotionId, float Scale, int Hands);

    /// <summary>All figures of a character sparkle alike.</summary>
    const int ParticleSeed = 65535;

    /// <summary>
    /// Without _charaNode nothing can be put up and loading ends in kNullBundleSetting; a missing
    /// dummy is just skipped.
    /// </summary>
    [Ui(Optional = true)] SceneObject? _charaNode, _dummyChara;

    /// <summary>
    /// Besides the list of goods to choose from, this picks the template's name and the row of the
    /// motion table.
    /// </summary>
    int _figureType;
    /// <summary>
    /// The moment and the motion type here count for a built model only when its table row names no
    /// motion.
    /// </summary>
    float _modelScale = 1.25f, _motionSec;
    FigureMotionType _motionType;

    protected override InteriorDefine.CharaGoodsType Kind => _figureType == 2 ? InteriorDefine.CharaGoodsType.Figure2 : InteriorDefine.CharaGoodsType.Figure1;
    protected override bool OffersBuddies => true;

    public override GoodsType GetGoodsType() => GoodsType.Figure;
    public override bool IsInvisibleGoods() => IsInvisibleCharactorGoods(TargetCID);
    public override bool IsChangeFormGoods() => Target is { } chara && searchChangeForm(chara) is not null;

    protected override IEnumerator Show(charaParameter? chara)
    {
        // The dummy is switched before the node is checked, so it follows the choice even when
        // loading then fails.
        _dummyChara?.Active = chara is null;
        if (_charaNode is null)
            _loadErrorNo = LoadError.kNullBundleSetting;
        if (_charaNode is null || chara is null)
            yield break;
        // The attribute may stay set for a character without another form; the search then gives
        // null and the ordinary form is shown.
        var form = IsAttrFlag(GoodsAttr.kChangeForm) ? searchChangeForm(chara) : null;
        // A form without a positive scale takes the character's own. A modelscale of 0.8 times the
        // default 1.25 gives 1.
        var scale = (form is { Scale: > 0 } ? form.Scale : chara.modelscale) * _modelScale;
        // Type 2 and character 123 give Figure002_00123. The name says nothing of a changed form,
        // so such a form is built from its parts instead.
        var template = $"Figure{_figureType:D3}_{chara.cid:D5}";
        yield return form is null && HeadquartersInteriorLoader.Exists(template)
            ? ShowTemplate(template, _charaNode, model => Place(model, scale, _motionType))
            : ShowModel(chara, form, scale);
    }

    IEnumerator ShowModel(charaParameter chara, ChangeForm? form, float scale)
    {
        // The form's model goes first, then the character's own name for it, then one made from
        // the id, such as char00123_body for 123.
        var modelName = form?.Model ?? (chara.model_name is { Length: > 0 } own ? own : $"char{chara.cid:D5}_body");
        var motionId = form is { MotionId: >= 1 } ? form.MotionId : chara.motionid;
        if (DataManager.motionlist.Get(motionId) is not { } motions)
        {
            _loadErrorNo = LoadError.kUnknown;
            DebugUtils.Assert(false, $"[CharaGoodsInteriorFigure] Motion List Not Found -> MotionID:{motionId}:{modelName}");
            yield break;
        }
        var row = DataManager.headquartersInterior.GetFigureMotion(_figureType, chara.cid, motionId) ?? new();
        // The row's motion and second are taken as a pair, or neither is: a motion_type of 0
        // leaves both to the piece.
        var (pose, seconds) = row.motion_type != 0 ? ((FigureMotionType)row.motion_type, row.motion_sec) : (_motionType, _motionSec);
        var side = new MotionSet(motions._boneType, chara.is_enemy ? eCharaType.ENEMY : eCharaType.PLAYER);
        // The enum has kNone before the clips, hence the 1 taken off: kWait is 1 and reads entry
        // 0. kNone gives -1, which finds nothing and falls back to the waiting clip.
        var clipName = MotionSet.BaseClips(motions).ElementAtOrDefault((int)pose - 1).Clip ?? motions._wait;
        // Main hand first, then the other. A model set in the row wins even over a form that
        // empties the hand; after that the row or the form may leave it empty, and only then does
        // the character's own weapon count.
        string?[] weaponNames =
        [
            row.IsMainWeaponModelSetting ? row.wm1 : row.IsDisableMainWeapon || form?.Hands is 1 or 2 ? null : chara.CacheWeaponParamerter?.model,
            row.IsSubWeaponModelSetting ? row.wm2 : row.IsDisableSubWeapon || form?.Hands is 1 ? null : chara.CacheWeaponParamerter2?.model,
        ];

        var (body, clip, weapons) = (default(SceneObject), default(Clip), new SceneObject?[weaponNames.Length]);
        // Each weapon gets its index before the empty ones are filtered out, so a lone second
        // weapon still lands in slot 1 and not in the main hand.
        yield return LoadDataRoutineWaitUtil(
        [
            new(typeof(SceneObject), CharacterFactory.BodyPath, modelName, asset => body = (SceneObject)asset),
            new(typeof(Clip), side.Folder, side.FileOf(clipName), asset => clip = (Clip)asset),
            .. weaponNames.Index().Where(static hand => hand.Item is { Length: > 0 })
                .Select(hand => new LoadWaitData(typeof(SceneObject), CharacterFactory.WeaponPath, hand.Item!, asset => weapons[hand.Index] = (SceneObject)asset)),
        ]);
        // Body and clip are used as not null below, which holds only because a failed load leaves
        // here.
        if (IsLoadError)
            yield break;
        var model = body!.Clone(_charaNode);
        Place(model, scale, pose);
        CharacterFactory.Hold(weapons[0]?.Clone(), CharacterFactory.getMainWeaponNode(eCharaType.PLAYER, model));
        CharacterFactory.Hold(weapons[1]?.Clone(), CharacterFactory.getSubWeaponNode(eCharaType.PLAYER, model));
        Freeze(model, clip!, seconds);
        UpdateFigureObject(model);
        if (IsAttrFlag(GoodsAttr.kInvisible) && IsInvisibleGoods())
            Fade(model);
        yield return Attach(model);
    }

    /// <summary>
    /// The winning pose is turned by 45 about the vertical axis; the others get 0, which overwrites
    /// the rotation the copy came with.
    /// </summary>
    static void Place(SceneObject model, float scale, FigureMotionType pose) =>
        (model.LocalScale, model.LocalRotation) = (new(scale), Angles.About(Vector3.UnitY, pose == FigureMotionType.kWin ? 45 : 0));

    /// <summary>The motion may lift the figure, but not carry it off its stand.</summary>
    static void Freeze(SceneObject model, Clip clip, float seconds)
    {
        var root = model.Children.FirstOrDefault(static child => child.Name.EndsWith("root", StringComparison.Ordinal));
        // Must be read before sampling, which may move the root.
        var rest = root?.LocalPosition ?? default;
        var player = model.GetOrAdd<ClipPlayer>();
        player.AddClip(clip);
        // Sampling sets the pose once. The player can go right after, and then nothing is left to
        // move the model on.
        player.Sample(clip.Name, seconds);
        player.DestroyNow();
        // X and Z go back to where they were, Y stays as sampled: from (0, 0, 0), a sample of
        // (0.5, 0.3, 1) ends at (0, 0.3, 0).
        root?.LocalPosition = rest with { Y = root.LocalY };
    }

    static void UpdateFigureObject(SceneObject model)
    {
        DisableFigureObject(model, "hqhide");
        foreach (var particles in model.GetAllBelow<ParticleSystem>())
        {
            // Old particles are cleared first, so that the replay shows only those of the new
            // settings. The loop visits the systems one by one, hence no children here. A seed
            // other than 0 is kept.
            particles.Clear(withChildren: false);
            (particles.Seed, particles.InWorld) = (particles.Seed == 0 ? ParticleSeed : particles.Seed, false);
            particles.Play(withChildren: false);
        }
    }

    /// <summary>The alpha of a body's outline is the opacity of all of it.</summary>
    static void Fade(SceneObject model)
    {
        foreach (var material in model.GetAllBelow<Renderer>().SelectMany(static renderer => renderer.Materials).OfType<Material>())
        {
            material.Set("_OutlineColor", material.GetColor("_OutlineColor").WithAlpha(Faint));
            material.Queue = Material.FirstClearQueue;
        }
    }

    /// <summary>
    /// Hides the topmost nodes whose name contains the mark, in upper or lower case. It goes no
    /// deeper there, as an inactive parent hides what is below it.
    /// </summary>
    static void DisableFigureObject(SceneObject node, string mark)
    {
        if (node.Name.Contains(mark, StringComparison.OrdinalIgnoreCase))
            node.Active = false;
        else
            foreach (var child in node.Children)
                DisableFigureObject(child, mark);
    }

    /// <summary>That of its own skill, else the first of its patterns.</summary>
    static ChangeForm? searchChangeForm(charaParameter chara)
    {
        var form = SkillLook.Of(chara).ChangesForm ? new ChangeForm(chara.str0, (int)chara.skillparam1, chara.skillparam7, (int)chara.skillparam5)
            : chara.GetBossPatternList().SelectMany(SkillLook.StepsOf).Where(static step => SkillLook.Of(step).ChangesForm)
                .Select(static step => new ChangeForm(step.str0, (int)step.skillparam1, step.skillparam7, (int)step.skillparam5)).FirstOrDefault();
        // The check comes after the choice: a first match with an empty model name gives null, and
        // later patterns aren't tried.
        return form is { Model.Length: > 0 } ? form : null;
    }
}
