/*
 * Builds a hero's line from one or three turned segments and can draw it from start to end.
 * Initialize leaves the line complete. AnimateLine empties the segments and sets _drawn, the index
 * of the one being filled, back to 0; OnFrame then fills them in turn until _drawn equals their
 * count. Meanwhile GetLinePos and GetLineDirection tell the walkers where the tip is and which way
 * it runs.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One hero's line from a node to the next: straight up, or with one step to the side.</summary>
public sealed class StoryChartLineItem : Component
{
    const int Size = 6, Offset = 10, JogHeight = 100, Up = 90, Left = 180;

    /// <summary>Of the whole line, in each frame.</summary>
    const float AnimationSpeed = 0.03f;

    /// <summary>
    /// Indexed by hero id, so ids must lie between 0 and 5.
    /// </summary>
    static readonly Color[] Colors =
        [new(0.04f, 0.24f, 0.41f), new(0.87f, 0.87f, 0.83f), new(0.51f, 0.23f, 0.56f), new(0.82f, 0.62f, 0.02f), new(0.10f, 0.56f, 0.52f), new(0.71f, 0.25f, 0.22f)];

    [Ui] SceneObject _segment;

    readonly List<(Sprite Shadow, Sprite Line, int Degrees)> _itemList = [];
    int _drawn;

    public int hero_id { get; private set; }
    public QuestTreeData nextQuestTreeData { get; private set; }
    public bool JoinsGatherings { get; private set; }
    public bool IsPlayDrawLine => _drawn < _itemList.Count;

    (Sprite Shadow, Sprite Line, int Degrees) Tip => _itemList[Math.Min(_drawn, _itemList.Count - 1)];

    public void Initialize(int hero, QuestTreeData row, QuestTreeData next)
    {
        (hero_id, nextQuestTreeData, JoinsGatherings) = (hero, next, row.is_gathering && next.is_gathering);
        var end = PanelChartMap.PlaceOf(next) - PanelChartMap.PlaceOf(row);
        // The heroes' lines run side by side.
        var lane = (hero - 3) * Offset + Offset / 2;
        if (end.X == 0)
            AddSegment(lane, 0, end.Y, Up);
        else
        {
            // Each lane turns at its own height, so the level parts don't cover each other either.
            // For hero 3 and an end at (200, 300), the lane is 5 and the turn at 95: up 98, across
            // 200, then from 92 up 208 to reach 300. The upright parts run 3 units past the turn
            // to close the corners.
            var jog = JogHeight - lane;
            AddSegment(lane, 0, jog + Size / 2, Up);
            AddSegment(lane, jog, Math.Abs(end.X), end.X > 0 ? 0 : Left);
            AddSegment(end.X + lane, jog - Size / 2, end.Y - jog + Size / 2, Up);
        }
        // A count that is reached means complete, so a new line doesn't draw itself.
        _drawn = _itemList.Count;
    }

    void AddSegment(float x, float y, float length, int degrees)
    {
        var segment = _segment.Clone(Object);
        (segment.LocalPosition, segment.LocalAngles, segment.Active) = (new(x, y, 0), new(0, 0, degrees), true);
        // The template must hold the shadow first and the coloured line second.
        var sprites = segment.GetAllBelow<Sprite>();
        sprites[0].Width = sprites[1].Width = (int)length;
        sprites[1].Color = Colors[hero_id];
        _itemList.Add((sprites[0], sprites[1], degrees));
    }

    public void AnimateLine()
    {
        (Object.Active, _drawn) = (true, 0);
        foreach (var (shadow, line, _) in _itemList)
            shadow.FillAmount = line.FillAmount = 0;
    }

    protected override void OnFrame()
    {
        if (!IsPlayDrawLine)
            return;
        var (shadow, line, _) = Tip;
        // The step grows with the number of segments, so a bent line takes about as long as a
        // straight one: three segments at 0.09 need 12 frames each, one at 0.03 needs 34.
        shadow.FillAmount = line.FillAmount = Math.Min(line.FillAmount + AnimationSpeed * _itemList.Count, 1);
        if (shadow.FillAmount >= 1)
            _drawn++;
    }

    public Vector3 GetLinePos()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Tip.Degrees));
        // From the segment's start, along its angle, by the filled part of its width: half of 200
        // to the right is 100. Once all is drawn, Tip stays on the last segment and this answers
        // the line's end.
        return Tip.Line.Object.Parent!.LocalPosition + Tip.Line.FillAmount * Tip.Line.Width * new Vector3(cos, sin, 0);
    }

    public int GetLineDirection() => IsPlayDrawLine && Tip.Degrees == Left ? -1 : 1;
}
