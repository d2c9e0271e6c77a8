/*
 * Shows markers where a blow is due and takes them away as it falls. A subclass places them in
 * OnStart through the CreateMarker methods, which collect them in _markerList. OnExec waits for
 * the step's attack request, then releases the markers, calls OnAttack and reports the step as
 * acted. OnDestroy releases what is left if the step ends sooner.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Marks on the field where a blow will land, and lets it fall at the motion's action event.</summary>
public abstract class btlSkillWarningBase : btlSkillCtrlBase
{
    readonly List<SceneObject> _markerList = [];

    public override void OnExec(SkillStep step)
    {
        if (!step._bAttackReq)
            return;
        DeleteMarker();
        OnAttack();
        step.Acted();
    }

    public override void OnDestroy() => DeleteMarker();

    protected abstract void OnAttack();

    protected void CreateMarker_LineX(int beginx, int endx, int z)
    {
        if (z >= 0 && z < GroundManager.groundDepth)
            CreateMarkers(endx - beginx + 1, i => GroundManager.GetPos(beginx + i, z));
    }

    protected void CreateMarker_LineZ(int x)
    {
        if (x >= 0 && x < GroundManager.groundWidth)
            CreateMarkers(GroundManager.groundDepth, row => GroundManager.GetPos(x, row));
    }

    /// <summary>A cell apart.</summary>
    protected void CreateMarker_PosLineX(Vector3 begin, Vector3 end)
    {
        const float Cell = GroundManager.boxWidth;
        // Just the X distance sets the count, with both ends marked: 2.5 cells give 2 + 1 = 3
        // markers, at 0, 1 and 2 cells from begin.
        CreateMarkers((int)(MathF.Abs(end.X - begin.X) / Cell) + 1, i => begin + SkillScene.Direction(end - begin) * Cell * i);
    }

    void CreateMarkers(int count, Func<int, Vector3> place)
    {
        for (var i = 0; i < count && SkillScene.MakeEffect("Prefab/BE_TargetSight_a") is { } marker; i++)
        {
            marker.SetParent(SkillScene.Battle?._Group_Effect);
            marker.Position = place(i);
            _markerList.Add(marker);
        }
    }

    void DeleteMarker()
    {
        _markerList.ForEach(BattleEffectManager.Release);
        _markerList.Clear();
    }
}
