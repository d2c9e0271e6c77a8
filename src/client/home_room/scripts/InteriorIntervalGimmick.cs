/*
 * Counts time down in GimmickUpdate and, at zero, queues an activation that InteriorGimmickManager
 * runs in its next step.
 */
namespace Veylorn;

/// <summary>A script that sets itself off every so many seconds.</summary>
public sealed class InteriorIntervalGimmick : InteriorGimmickBase
{
    public float _intervalTime = 5;

    float _intervalCounter;

    public override GimmickTypeEnum GimmickType => GimmickTypeEnum.IntervalGimmick;

    public override void GimmickUpdate()
    {
        base.GimmickUpdate();
        if (_intervalCounter <= 0)
            _intervalCounter = _intervalTime;
        _intervalCounter -= Time.Delta;
        if (_intervalCounter > 0)
            return;
        // Adding keeps the overshoot: with 5 seconds, -0.02 becomes 4.98, so the beat does not
        // drift.
        _intervalCounter += _intervalTime;
        InteriorGimmickManager.Instance?.RequestGimmickActivate(this, GimmickType, null, 0);
    }
}
