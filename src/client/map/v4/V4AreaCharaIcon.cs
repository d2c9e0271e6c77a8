/*
 * Shows the travelling figure and moves it along a route. InitializeFor chooses between built-in
 * frames and a bundle, whose template gives either an animated figure or an atlas for the strip.
 * StartWalkingChara stores the ends and the length of the route, and OnFrame raises the ratio
 * until it reaches 1 and the walk ends. SetDepth lifts the figure for the walk.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The hero who walks on the fourth map: four frames of a sheet, or a figure of its own from a bundle.</summary>
public sealed class V4AreaCharaIcon : Component
{
    /// <summary>
    /// Route length covered in a second: a route of 350 takes two seconds.
    /// </summary>
    const float WalkSpeed = 175;
    const int DefaultDepth = 303, WalkingDepth = 5000, Steps = 4;
    const string InnerSpriteAnimName = "Home_7206_walk", BundleSpriteAnimName = "MapCharaWalk";

    [Ui] SpriteStrip _charaSprite;
    [Ui] SceneObject _nullStep, _nullAnimation;

    MapCharaIconCommon? _charaIconCommon;
    Vector3 _fromPos, _toPos;
    float _pathDistance;

    public bool IsWalking { get; private set; }
    public float CurWalkingPathRatio { get; private set; }

    /// <summary>Shows whoever travels in that area.</summary>
    public void InitializeFor(daAreaInfo? area)
    {
        if (PanelV4Map.ShowV3HeroWalkingChara)
            SetStepCharaActive(InnerSpriteAnimName);
        else
            StartRoutine(Load(area?.map_chara is { Length: > 0 } own ? own : $"AtlasMapCharaWalk{charaParameter.HERO_CID_4}"));
    }

    IEnumerator Load(string bundleName)
    {
        var bundle = new AssetWait<SceneObject>("MapChara", bundleName);
        yield return bundle;
        // Without an asset nothing is switched on and the figure stays as it was.
        if (bundle.Asset is { } template)
            SetBundleObject(template);
    }

    void SetBundleObject(SceneObject template)
    {
        // A template without the component gives null, which is not logged; both null and None go
        // on as a step figure.
        var type = template.Get<MapCharaIconCommon>()?.Type;
        if (type == MapCharaIconCommon.IconType.None)
            DebugUtils.LogError("MapChara のバンドルのTypeを設定し忘れています：" + template.Name);
        if (type == MapCharaIconCommon.IconType.Animation)
            SetBundleAnimationType(template);
        else
            SetBundleStepType(template);
    }

    void SetBundleAnimationType(SceneObject template)
    {
        _charaIconCommon = template.Clone(_nullAnimation).Get<MapCharaIconCommon>();
        SetDepth();
    }

    void SetBundleStepType(SceneObject template)
    {
        // Leaving here keeps _nullStep untouched, so no strip without an atlas is switched on by
        // this path.
        if (template.GetBelow<Sprite>()?.Atlas is not { } atlas)
        {
            DebugUtils.LogError("MapChara のバンドルのAtlasが見つかりません：" + template.Name);
            return;
        }
        _charaSprite.Atlas = atlas;
        SetStepCharaActive(BundleSpriteAnimName);
    }

    void SetStepCharaActive(string prefix)
    {
        // Frame names run from 01 to 04, such as MapCharaWalk01 to MapCharaWalk04.
        _charaSprite.Frames = [.. Enumerable.Range(1, Steps).Select(step => $"{prefix}{step:D2}")];
        _nullStep.Active = true;
        SetDepth();
    }

    /// <summary>The figures are drawn facing left.</summary>
    public void SetCharaDirection(int direction) => Object.LocalScale = new(direction < 0 ? 1 : -1, 1, 1);

    public void SetCharaWorldPosition(Vector3 position)
    {
        Object.Position = position;
        SetDepth();
    }

    public void StartWalkingChara(Vector3 from, Vector3 to, float distance)
    {
        _fromPos = from;
        _toPos = to;
        _pathDistance = distance;
        CurWalkingPathRatio = 0;
        // Must be set before SetDepth below, which reads it.
        IsWalking = true;
        Object.LocalPosition = from;
        // A route straight up or down has equal X values and turns the figure left.
        SetCharaDirection(to.X > from.X ? 1 : -1);
        SetDepth();
    }

    protected override void OnFrame()
    {
        if (!IsWalking)
            return;
        // At a length of 350, a frame of 0.1 s adds 17.5 / 350 = 0.05. A length of zero ends the
        // walk at once instead of dividing by it.
        CurWalkingPathRatio = _pathDistance > 0 ? Math.Min(CurWalkingPathRatio + Time.Delta * WalkSpeed / _pathDistance, 1) : 1;
        Object.LocalPosition = Vector3.Lerp(_fromPos, _toPos, CurWalkingPathRatio) with { Z = 0 };
        IsWalking = CurWalkingPathRatio < 1;
    }

    void SetDepth()
    {
        // OnFrame does not call this when the walk ends, so the figure keeps its walking depth
        // until the next call, for example from SetCharaWorldPosition. A bundled figure is given
        // the difference, 4697, or 0 at rest.
        _charaSprite.Depth = IsWalking ? WalkingDepth : DefaultDepth;
        _charaIconCommon?.AddDepth(IsWalking ? WalkingDepth - DefaultDepth : 0);
    }
}
