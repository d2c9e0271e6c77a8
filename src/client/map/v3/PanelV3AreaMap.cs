/*
 * Moves an area's picture behind the screen and keeps its offset within Reach, half of what the
 * scaled picture has beyond the visible size. UpdatePos jumps to a town and PlayTweenPos glides
 * there, both aiming at ViewOf, while OnLate limits whatever offset a drag, pinch or glide has
 * left.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The view of an area of the third map, which is dragged and pinched but never shows the picture's edge.</summary>
public sealed class PanelV3AreaMap : Component
{
    const float GlideSeconds = 0.5f;

    [Ui] AreaMapData _areaMapData;
    [Ui] Widget _nullDragObj;
    [Ui] DragHandle _dragObject;

    public bool isTween { get; private set; }

    /// <summary>How far the picture may leave the middle.</summary>
    Vector2 Reach => Vector2.Max((_nullDragObj.Size * _nullDragObj.Object.LocalScale.X - ScreenCover.Visible(Object)) / 2, Vector2.Zero);

    public IReadOnlyList<MapIconItem> Icons => _areaMapData.Icons;
    public bool GetReady() => _areaMapData.GetReady();
    public void SetNextActive(int town_id, bool enable) => _areaMapData.Find(town_id)?.SetNextActive(enable);
    public void PlayNextEffect(int town_id) => _areaMapData.Find(town_id)?.PlayNextEffect();
    public void UpdatePos(int town_id) => _nullDragObj.Object.LocalPosition = ViewOf(town_id);

    /// <param name="owner">Hears the taps on the icons.</param>
    public void Initialize(SceneObject owner, daAreaInfo area, int town_id)
    {
        // Must come before UpdatePos, which needs the icons' positions.
        _areaMapData.Initialize(owner, area, town_id, _nullDragObj.Object);
        UpdatePos(town_id);
    }

    public void PlayTweenPos(int town_id)
    {
        isTween = true;
        // Stops the drag so that it doesn't pull against the glide.
        _dragObject.Stop();
        _nullDragObj.Object.Move(_nullDragObj.Object.LocalPosition, ViewOf(town_id), GlideSeconds, 0, Curve.InOut, () => isTween = false);
    }

    protected override void OnLate()
    {
        // Worked out anew because pinching changes the scale. A picture 2000 wide at scale 1 on a
        // visible 1200 may move 400 either way; one smaller than the screen gets 0 and stays in
        // the middle.
        var reach = Reach;
        _dragObject.Area = new(-reach.X, -reach.Y, reach.X, reach.Y);
        _nullDragObj.Object.LocalPosition = Within(_nullDragObj.Object.LocalPosition);
    }

    Vector3 ViewOf(int town_id)
    {
        var scale = _nullDragObj.Object.LocalScale.X;
        // Reach and screen size are divided by the scale to match the icons' units. The result is
        // scaled back and negated, as the picture moves against the view: a resting point of (300,
        // 100) at scale 2 gives (-600, -200).
        return new(-scale * RestingView.Near(_areaMapData.GetPosition(town_id).AsVector2(), _areaMapData.Places, Reach / scale, ScreenCover.Visible(Object) / scale), 0);
    }

    Vector3 Within(Vector3 offset) => new(Vector2.Clamp(offset.AsVector2(), -Reach, Reach), 0);
}
