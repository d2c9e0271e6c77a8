namespace Veylorn;

// What the character does, and what the events in its clips may ask of its owner.
public sealed partial class CharaModelWithRenderTexture : ICharaMotionEvent
{
    string _nowStateName = "";

    public CharaWeaponModel? WeaponModelCtrl1 => null;
    public CharaWeaponModel? WeaponModelCtrl2 => null;
    public CharaModelEffectCtrl? ModelEffectCtrl => _modelEffectCtrl;

    /// <summary>The clip's file without the side before its name; empty when it isn't known.</summary>
    string NowMotionFile => _model3D?.Get<AnimationFileData>()?.getAnimationFilename(_nowStateName) is { Length: > 2 } file ? file[2..] : "";

    public void CrossFadeMotion(eCharaMotionState motion, float fadeSeconds)
    {
        _model3D?.Get<ClipPlayer>()?.CrossFade($"{motion}", fadeSeconds);
        BeginMotion(motion);
    }

    /// <summary>The motion follows when the present one has ended.</summary>
    public void CrossFadeQueuedMotion(eCharaMotionState motion, float fadeSeconds)
    {
        _model3D?.Get<ClipPlayer>()?.Queue($"{motion}", fadeSeconds);
        BeginMotion(motion);
    }

    /// <summary>Contrary to its name, true while the motion does NOT play: the screens wait for that.</summary>
    public bool IsPlayAnimation(eCharaMotionState motion) => _model3D && _model3D.Get<ClipPlayer>()?.IsPlaying($"{motion}") != true;

    /// <summary>Begins the present motion anew.</summary>
    public void ResetAnimation()
    {
        if (NowMotionFile is { Length: > 0 } file)
            _motionEvent?.GoTime0($"[{file}]");
    }

    public bool setMotionGoTime(string name, float time)
    {
        if (!isMotionGoTime(name) || _model3D?.Get<ClipPlayer>()?[_nowStateName] is not { } state)
            return false;
        state.Time = time;
        return true;
    }

    public bool isMotionGoTime(string name) => NowMotionFile is { Length: > 0 } file && (name.Length == 0 || name == file);

    public SceneObject getSceneObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => _model3D;
    public CharaMaterial? getCharaMaterial() => null;
    public SceneObject? getRendererObj() => null;

    void BeginMotion(eCharaMotionState motion)
    {
        _motionEvent?.resetParameter();
        _nowStateName = $"{motion}";
    }
}
