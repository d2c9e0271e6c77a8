/*
 * Renders one character into a texture that a row and the windows share. Initialize builds the
 * stage on first use, swaps the character only when its id changes and starts a motion; Play and
 * ForcePlay change the motion later. DestroyModel forgets the id as well, so the next Initialize
 * creates the character again even for the same id.
 */
using System.Numerics;
using static Veylorn.VignetteCharaModel;

namespace Veylorn;

/// <summary>Films the character of one slot, for its row and the windows to show.</summary>
public sealed class PanelSearchCharaModel : Component
{
    const int Pixels = 256;
    const float WalkingAngle = -50;

    [Ui] CharaModelWithRenderTexture _stage;
    [Ui] VignetteCharaModel _vignetteCharaModel;

    int _charaId;
    MOTION _startMotion;

    public RenderTexture? RenderTex => _stage.GetRenderTexture();

    public void Initialize(int charaId, MOTION motion)
    {
        // No texture yet means a first call. DestroyModel only deactivates the stage, so later
        // calls reuse it.
        if (RenderTex is null)
        {
            _stage.InitData(Pixels, Pixels);
            _stage.FaceCharacter();
            _vignetteCharaModel.Object.SetParent(_stage.ModelTransform);
        }
        _stage.Object.Active = true;
        if (charaId != _charaId)
            _vignetteCharaModel.CreateCharaModel(_charaId = charaId, -1);
        ForcePlay(motion);
    }

    public void Play(MOTION motion)
    {
        // Compares with the last motion asked for, so repeated calls don't restart it.
        if (motion != _startMotion)
            ForcePlay(motion);
    }

    public void ForcePlay(MOTION motion)
    {
        _vignetteCharaModel.ForcePlay(_startMotion = motion);
        _stage.ModelTransform.LocalRotation = Angles.About(Vector3.UnitY, motion == MOTION.tansaku_walk ? WalkingAngle : 0);
    }

    /// <summary>Its camera rests meanwhile.</summary>
    public void DestroyModel()
    {
        _vignetteCharaModel.DestroyCharaModel();
        (_charaId, _stage.Object.Active) = (0, false);
    }
}
