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

    /// <summary>From the hair to the chin.</summary>
    public (Vector3 Top, Vector3 Chin) GetHeadOnScreen() => (OnScreen(_goBalloon), OnScreen(_goEffect));

    static Vector3 OnScreen(SceneObject marker) => HeadquartersManager.Instance!.GetScreenPosition(marker.Position);
}
