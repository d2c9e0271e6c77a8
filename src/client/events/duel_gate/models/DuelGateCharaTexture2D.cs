/*
 * Moves a member's picture over the screen and switches the loader's camera and model along with
 * it. Initialize has to hand over the loader before SetPosition or StartMoveAnim, which use it
 * unchecked. IsAnim is true from StartMoveAnim until Glide has reached its end.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The picture of one member's model on the flat screen.</summary>
public sealed class DuelGateCharaTexture2D : Component
{
    const float Bow = 0.3f, SamePlace = 0.00001f;

    [Ui] Picture _texture;

    public Picture Texture => _texture;
    public DuelGateCharaLoader CharaLoader { get; private set; }
    public bool IsAnim { get; private set; }

    public void Initialize(DuelGateCharaLoader loader)
    {
        (CharaLoader, IsAnim) = (loader, false);
        loader.SetCharaEnable(false);
    }

    public void SetPosition(Vector3 position, bool cameraFlag)
    {
        Object.Position = position;
        CharaLoader.SetCharaEnable(cameraFlag);
    }

    /// <param name="disableFlag">It is hidden when it arrives.</param>
    public void StartMoveAnim(Vector3 end, float time, bool disableFlag)
    {
        IsAnim = true;
        CharaLoader.SetCharaEnable(true);
        StopAllRoutines();
        // Glide divides by the time, so 0 is taken as one second.
        StartRoutine(Glide(Object.Position, end, time == 0 ? 1 : time, disableFlag));
    }

    /// <summary>It swings back a little before it sets off.</summary>
    IEnumerator Glide(Vector3 start, Vector3 end, float seconds, bool disableFlag)
    {
        // Points away from the goal and is 0.3 long. When start and end coincide there is no
        // direction to normalize, so the bow is zero.
        var bow = Vector3.Distance(start, end) > SamePlace ? Bow * Vector3.Normalize(start - end) : Vector3.Zero;
        for (var t = 0f; t < 1; t += Time.Delta / seconds)
        {
            // Squaring t gives a slow start, and the sine is 0 at both ends. At t = 0.5 the
            // picture is a quarter of the way along, less the full bow of 0.3.
            Object.Position = Vector3.Lerp(start, end, t * t) + bow * MathF.Sin(t * MathF.PI);
            yield return null;
        }
        IsAnim = false;
        // The loop ends without drawing t = 1, so the goal is set outright.
        SetPosition(end, !disableFlag);
        Object.Active = !disableFlag;
    }
}
