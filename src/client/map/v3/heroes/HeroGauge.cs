using System.Numerics;

namespace Veylorn;

/// <summary>A row of as many segments as the hero has memories to find, with an arrow on the last one that is lit.</summary>
public sealed class HeroGauge : Component
{
    const float Width = 330, WidestPitch = 96;

    [Ui] SceneObject _nullArrow;

    readonly List<SceneObject> _spriteGauge = [];

    public SceneObject Arrow => _nullArrow;
    public int Count => DataManager.quest.GetHeroSystemQuestList()?.Count ?? 0;

    public Vector3 PlaceOf(int segment) => new((segment - (Count - 1) / 2f) * Pitch, 0, 0);

    float Pitch => Math.Min(WidestPitch, Width / Math.Max(Count, 1));

    public void Show(int lit)
    {
        for (var i = _spriteGauge.Count; i < Count; i++)
        {
            var segment = Templates.Create(PanelHeroSystem.Folder + "HeroGaugeSegment", Object)!;
            (segment.LocalPosition, segment.LocalScale) = (PlaceOf(i), new(Pitch / WidestPitch));
            _spriteGauge.Add(segment.Find("Lit")!);
        }
        foreach (var (i, light) in _spriteGauge.Index())
            light.Active = i < lit;
        (_nullArrow.Active, _nullArrow.LocalPosition) = (lit > 0, PlaceOf(Math.Max(lit - 1, 0)));
    }
}
