/*
 * Swaps a lit and a dark arrow, and can play an effect before lighting up. PlayEffect creates the
 * effect and collects its particles and clips; OnFrame then waits until none of them plays,
 * destroys the effect and lights the arrow.
 */
namespace Veylorn;

/// <summary>One step of a quest in its row: lit when it is done.</summary>
public sealed partial class SpriteProgressArrow : Component
{
    /// <summary>The lit one, then the dark one.</summary>
    [Ui] SceneObject[] _nullArrow;

    SceneObject? _nullEffect;
    List<ParticleSystem> _particleEffect = [];
    List<ClipPlayer> _animationEffect = [];

    public void Initialize(SceneObject? owner, bool active) => SetArrowActive(active);

    public void SetArrowActive(bool active) => (_nullArrow[0].Active, _nullArrow[1].Active) = (active, !active);

    /// <summary>The arrow is lit afterwards.</summary>
    public void PlayEffect()
    {
        // A call while an effect is still there doesn't stack a second one.
        if (_nullEffect)
            return;
        // A tag number other than 0 picks the template ending in L; without a CommonTag the plain
        // one is used.
        var isLarge = Get<CommonTag>() is { tagNum: not 0 };
        _nullEffect = Templates.Create("2D/Prefab/Map/Ver3/Town/SpriteProgressArrowClear01" + (isLarge ? "L" : ""), Object);
        (_particleEffect, _animationEffect) = (_nullEffect?.GetAllBelow<ParticleSystem>() ?? [], _nullEffect?.GetAllBelow<ClipPlayer>() ?? []);
    }

    public bool IsPlayEffect() => _particleEffect.Exists(static sparks => sparks.IsPlaying) || _animationEffect.Exists(static clips => clips.IsPlaying());

    protected override void OnFrame()
    {
        if (!_nullEffect || IsPlayEffect())
            return;
        _nullEffect.Destroy();
        _nullEffect = null;
        SetArrowActive(true);
    }
}
