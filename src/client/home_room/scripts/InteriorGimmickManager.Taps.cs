/*
 * Listens for taps while enabled, looks for a tappable piece under the finger and asks the manager
 * to run its script. The tap counts only while the scene and the camera are in states that allow
 * it.
 */
using System.Numerics;
using static Veylorn.HeadquartersManager;

namespace Veylorn;

// A tap sets off the nearest piece that has a script for it.
public sealed partial class InteriorGimmickManager
{
    /// <summary>
    /// Reused for each tap, so its contents hold only until the next search.
    /// </summary>
    readonly RayHit[] _raycastHitArray = new RayHit[64];
    bool _frameGimmickTap;

    protected override void OnEnable() => Gestures.Listen(this, tap: OnFingerTap);

    void OnFingerTap(int finger, Vector2 at)
    {
        if (_frameGimmickTap || !IsGimmickMode || GetTapInteriorObject(at) is not { } gimmick)
            return;
        // Set before the cooling test, so a tap on a resting piece is used up as well.
        _frameGimmickTap = true;
        if (!gimmick.IsCooling)
            RequestGimmickActivate(gimmick, InteriorGimmickBase.GimmickTypeEnum.TapGimmick, null, 0);
    }

    InteriorTapGimmick? GetTapInteriorObject(Vector2 at)
    {
        if (SeqHeadquarters.Instance is not { } scene || !(scene.IsFreeState() || scene.IsTalk2State())
            || HeadquartersManager.Instance is not { } manager || !manager.IsCameraOperationMode()
            || manager.GetNowModeHeadquarters() is not (ModeHeadquarters.Normal or ModeHeadquarters.Ornamental) || manager.GetCamera3D() is not { } camera)
            return null;
        // Hits without a tap script above them are passed over, so a piece behind them can still
        // answer. Which one is nearest rests on the order that HitsAt gives.
        return InteriorManager.HitsAt(camera, at, camera.Far, _raycastHitArray)
            .Select(static hit => InteriorManager.SearchTaggedParent<InteriorTapGimmick>(hit.Object))
            .FirstOrDefault(static gimmick => gimmick);
    }
}
