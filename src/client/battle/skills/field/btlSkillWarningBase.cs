/*
 * Holds the markers that a derived skill lays with CreateMarkers until the blow falls. OnExec
 * waits for the step's attack request, then removes them, calls OnAttack and reports the act.
 * OnDestroy removes them too, for a skill that ends before its blow.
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

    protected void CreateMarkers(int count, Func<int, Vector3> place)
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
        // Emptied so that OnDestroy doesn't release the same markers again.
        _markerList.Clear();
    }
}
