using System.Numerics;

namespace Veylorn;

/// <summary>The hand of a lesson's panel, on a place of the battle.</summary>
sealed class BattlePointer(PanelTutorialDialog panel)
{
    static readonly Vector2 Nudge = new(17, -17);

    /// <summary>Where it stands now: units walk, and windows change their size.</summary>
    Func<Vector3>? _place;

    public static Vector3 OnField(float column, float row) => ToGui(new(column * Arena.Cell, 0, row * Arena.Cell));
    public static Vector3 Seen(CharaBehavior unit, float above) => ToGui((unit.BodyTransform ?? unit.Object).Position + Vector3.UnitY * above);

    public void Follow()
    {
        if (_place is not null && panel.IsPointerActive())
            panel.SetPointer(_place(), globalPosition: true);
    }

    /// <param name="way">How far it goes from there; without one it nudges.</param>
    public void Show(Func<Vector3> place, Vector2? way, TweenLoop loop)
    {
        _place = place;
        panel.SetPointer(place(), globalPosition: true);
        var tween = panel._pointerParameter;
        (tween.To, tween.Loop, tween.Duration) = way is { } far ? (new Vector3(far, 0), loop, 2f) : (new Vector3(Nudge, 0), TweenLoop.PingPong, 0.5f);
        tween.Finished = [];
        tween.ResetToStart();
        tween.PlayForward();
    }

    /// <summary>From the unit to the enemy, or to where enemies come from, again and again until the player has done it.</summary>
    public void ShowDrag(CharaBehavior unit, CharaBehavior? enemy)
    {
        var goal = Arena.Lives(enemy) ? Seen(enemy, 0) : OnField(0, 0);
        var way = panel.Object.ToLocal(goal) - panel.Object.ToLocal(Seen(unit, 0));
        Show(() => Seen(unit, 0), new(way.X, way.Y), TweenLoop.Once);
        panel._pointerParameter.Finished = [() =>
        {
            if (panel.IsPointerActive())
                ShowDrag(unit, enemy);
        }];
    }

    static Vector3 ToGui(Vector3 point) => CameraManager.Get()!.GetPositionWorldToGui(point);
}
