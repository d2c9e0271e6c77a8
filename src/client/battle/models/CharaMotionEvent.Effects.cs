/*
 * Carries out a clip's calls for effects and models: works out the spot, creates the thing and
 * hangs it where it belongs. The effect methods go through Spawn, and AttachModel takes the same
 * steps itself: WantedName may refuse the request, and Adopt names and turns what was made. Values
 * that earlier events stored in _placing shape the later ones, so the order of events in a clip
 * matters.
 */
using System.Numerics;

namespace Veylorn;

// Where the effects and models go that a clip calls for.
public sealed partial class CharaMotionEvent
{
    static readonly Vector3 FieldCenter = new(4.5f, 0, 2.25f), LargeFieldCenter = new(6.75f, 15.33f, -9.5f);

    /// <summary>What a clip has set for its further effects.</summary>
    struct Placing()
    {
        public Vector3 _effectOffset = GroundManager._vOffsetEffect;
        public float _fEffectOffsetX, _fEffectOffsetY, _fEffectOffsetZ;
        public Quaternion _qEffectRot = Quaternion.Identity;
        public float? _fEffectScale;

        /// <summary>An effect starts although another of that name is there.</summary>
        public bool _bEffectMultiMode = true;
        public bool _bEffectNoRotation, _bEffectUVChange = true, _bForceFinishEffect;

        public readonly Vector3 Offset => new(_fEffectOffsetX, _fEffectOffsetY, _fEffectOffsetZ);
    }

    /// <summary>
    /// Must be new() and not default: only the constructor runs the initialisers. Default would
    /// leave multi mode and UV change off and the turn an all-zero quaternion.
    /// </summary>
    Placing _placing = new();
    /// <summary>The next thing attached grows and shrinks with its node.</summary>
    bool _fitEffectScale;

    Vector3 OwnScale => new(_placing._fEffectScale ?? 1);
    /// <summary>
    /// Also true for a body without a material, since null does not match the inner pattern. Only a
    /// target of 0.5 or less, the enemies' way, makes it false, and _bEffectNoRotation overrules
    /// even that.
    /// </summary>
    bool FacesForward => _placing._bEffectNoRotation || _motionEvent?.getCharaMaterial() is not { DirectionTarget: <= 0.5f };

    void WorldEffect(string text, bool isGlobal, float speed = 1)
    {
        if (_motionEvent?.getTransform() is not { } root)
            return;
        // Without a scale from the clip the effect takes the body's, so it suits large and small
        // units; a set scale replaces the body's and is not multiplied with it.
        var scale = _placing._fEffectScale is null ? _motionEvent.getBodyTransform()?.LocalScale ?? Vector3.One : OwnScale;
        var offset = _placing._effectOffset + _placing.Offset;
        if (Spawn(text, root, root.Position + offset, scale, FacesForward, speed) is not { } effect || isGlobal)
            return;
        effect.SetParent(root, keepPlace: true);
        // An owner that grows out of nothing has no place yet to count from.
        if (root.LocalScale == Vector3.Zero)
            (effect.LocalPosition, effect.LocalScale) = (offset, scale);
    }

    void NodeEffect(SceneObject? node, string text, bool keepsTurn)
    {
        if (node is null || Spawn(text, node, _placing.Offset, OwnScale, isForward: true) is not { } effect)
            return;
        // Read before Attach, since keeping the place in the world can change the local rotation.
        // It holds the effect's own turn and the clip's, which from then on count from the node.
        var turn = keepsTurn ? effect.LocalRotation : Quaternion.Identity;
        Attach(effect, node);
        (effect.LocalPosition, effect.LocalRotation) = (Vector3.Zero, turn);
    }

    void CenterEffect(string text, bool isPinned)
    {
        // Only a pinned effect looks at the size of the field. With an X offset of 1, an unpinned
        // one lands at (5.5, 0, 2.25).
        var place = (isPinned && GroundManager.IsLargeField ? LargeFieldCenter : FieldCenter) + _placing.Offset;
        if (_motionEvent?.getTransform() is not { } root || Spawn(text, root, place, OwnScale, FacesForward) is not { } effect)
            return;
        Attach(effect, root);
        if (isPinned)
            effect.Add<BtEffect_FixPosition>().Initialize(_motionEvent.getSceneObject(), place);
    }

    void AttachModel(SceneObject? node, string text, bool isWeapon, List<Held<SceneObject>> attached)
    {
        if (node is null || WantedName(text, node) is not { } name
            || BattleEffectManager.Get()?.SetPrefabModel("Prefab/" + name, isWeapon ? "" : "Effect", isWeapon ? "Weapon" : "BattleEffect") is not { } model)
            return;
        Adopt(model, name);
        model.SetParent(node);
        (model.LocalPosition, model.LocalScale, _fitEffectScale) = (_placing.Offset, OwnScale, false);
        attached.Add(model);
    }

    SceneObject? Spawn(string text, SceneObject under, Vector3 position, Vector3 scale, bool isForward, float speed = 1)
    {
        if (WantedName(text, under) is not { } name || BattleEffectManager.Get()?.SetParticleSystem(
            EffectHighPriority, BtlEffectUtil.PathOf(name), position, scale, isForward, flipTexture: _placing._bEffectUVChange, speed: speed) is not { } effect)
            return null;
        Adopt(effect, name);
        return effect;
    }

    void Adopt(SceneObject effect, string name)
    {
        (effect.Name, effect.LocalRotation) = (name, _placing._qEffectRot * effect.LocalRotation);
        // Models and global effects pass here too, so with the flag on they also end at the next
        // resetParameter.
        if (_placing._bForceFinishEffect)
            _effectForceFinish.Add(effect);
    }

    void Attach(SceneObject effect, SceneObject node)
    {
        // Keeping the place offsets the node's scale: under a node of scale 2, an effect of scale
        // 1 would get 0.5 and look unchanged. Putting back the 1 lets it appear twice as large and
        // follow the node.
        var scale = effect.LocalScale;
        effect.SetParent(node, keepPlace: true);
        if (_fitEffectScale)
            (effect.LocalScale, _fitEffectScale) = (scale, false);
    }

    /// <summary>The name without the kind of skill that may follow it; none in another skill, or when one is enough.</summary>
    string? WantedName(string text, SceneObject under)
    {
        var colon = text.IndexOf(':');
        var name = colon > 0 ? text[..colon] : text;
        // The single mode finds an earlier effect by name, which works because Adopt names it with
        // this same string, without the kind.
        if (_motionEvent is null || name.Length == 0 || !_placing._bEffectMultiMode && under.Child(name))
            return null;
        // A name without a colon suits every skill. Otherwise the rest must parse as a SKILL_TYPE
        // and equal the owner's present one; an unknown word refuses the request.
        return colon <= 0 || Enum.TryParse<SKILL_TYPE>(text.AsSpan(colon + 1), out var kind) && (int)kind == _motionEvent.getSkillType() ? name : null;
    }

    SceneObject? NodeLike(string pattern) => pattern.Length == 0 ? _motionEvent?.getTransform() : CharacterFactory.getNodeFromName(pattern, Object);
}
