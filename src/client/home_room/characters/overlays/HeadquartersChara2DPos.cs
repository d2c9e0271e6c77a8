using System.Numerics;

namespace Veylorn;

/// <summary>The points around a resident at which the overlays hang. They turn with the camera, so that left stays left.</summary>
public sealed class HeadquartersChara2DPos : Component
{
    [Ui] SceneObject _goHeart, _goBalloon, _goEffect, _goTalkEffectR, _goTalkEffectL;

    public void CalcRotation(Camera cam) => Object.Rotation = Angles.About(Vector3.UnitY, Angles.From(cam.Object.Rotation).Y + 180);

    public Vector3 GetBelovedScreenPosition() => OnScreen(_goHeart);
    public Vector3 GetBalloonScreenPosition() => OnScreen(_goBalloon);
    public Vector3 GetEffectScreenPosition() => OnScreen(_goEffect);
    public Vector3 GetTalkEffectLScreenPosition() => OnScreen(_goTalkEffectL);
    public Vector3 GetTalkEffectRScreenPosition() => OnScreen(_goTalkEffectR);

    public (Vector3 Top, Vector3 Chin) GetHeadOnScreen()
    {
        // The effects hang at the height of the mouth.
        const float mouthToChin = 1.35f;
        var top = OnScreen(_goBalloon);
        return (top, Vector3.Lerp(top, OnScreen(_goEffect), mouthToChin));
    }

    static Vector3 OnScreen(SceneObject marker) => HeadquartersManager.Instance!.GetScreenPosition(marker.Position);
}
