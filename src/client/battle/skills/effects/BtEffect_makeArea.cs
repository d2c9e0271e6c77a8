/*
 * Opens one ground cell to the party and closes it again. Initialize marks the cell in
 * GroundManager, OnFrame scales the object until its time is up, and OnDestroy takes the mark
 * back. AreaBreak ends it early: it removes look and collider, then this component alone, so the
 * object stays for ShieldBreakCtrl.
 */
namespace Veylorn;

/// <summary>A cell of the enemies' side on which the party may stand for a time.</summary>
public sealed class BtEffect_makeArea : Component
{
    float _fMaxTime, _fPassTime;
    bool _bInit;

    public int PosX { get; private set; }
    public int PosZ { get; private set; }

    public void Initialize(int x, int z, float max_time)
    {
        const float Half = GroundManager.boxWidth / 2, In = Half - 0.05f, Out = Half + 0.05f;
        (PosX, PosZ, _fMaxTime, _bInit) = (x, z, max_time, true);
        Get<BoxCollider>()?.Size = new(GroundManager.boxWidth, 0, GroundManager.boxDepth);
        // The edge towards the party lies outside, over the front line.
        Get<MeshRenderer>()?.Mesh = BtEffect_Area.Strips(
            (-Half, -Half, 0, -In), (0, -Half, Half, -In), (-Half, -In, -In, 0), (-Half, 0, -In, Half),
            (-In, In, 0, Half), (0, In, Out, Half), (Half, -Half, Out, 0), (Half, 0, Out, In));
        (Object.Position, Object.LocalScale) = (GroundManager.GetPosNoClamp(x, z), new(0, 1, 0));
        GroundManager.setPlayerArea(x, z, true);
    }

    public void AreaBreak()
    {
        Object.Child(EffectBrush.LookName)?.Destroy();
        Get<BoxCollider>()?.Destroy();
        Add<ShieldBreakCtrl>().InitializeBreakRand(1, false, 0);
        DestroyNow();
    }

    protected override void OnFrame()
    {
        // The object outlives its time by a second: a max_time of 5 ends at 6, and a negative one
        // counts as 0. Drama stops the clock, but not this check.
        if (!_bInit || !Arena.IsFighting || _fPassTime >= MathF.Max(0, _fMaxTime) + 1)
            Object.Destroy();
        else if (!Arena.IsDrama && BtEffect_Area.SizeAt(_fPassTime += Time.Delta, _fMaxTime) is var size)
            Object.LocalScale = new(size, 1, size);
    }

    protected override void OnDestroy()
    {
        SkillScene.Battle?.deleteMakeArea(this);
        // Without Initialize the position is still 0, 0, and the call would close a cell this
        // object never opened.
        if (_bInit)
            GroundManager.setPlayerArea(PosX, PosZ, false);
    }
}
