namespace Veylorn;

// What the events in the body's clips may ask of it.
public sealed partial class CharaInfoCharaModel : ICharaMotionEvent
{
    string _nowStateName = "";

    public CharaWeaponModel? WeaponModelCtrl1 => null;
    public CharaWeaponModel? WeaponModelCtrl2 => null;
    public CharaModelEffectCtrl? ModelEffectCtrl { get; private set; }

    public bool setMotionGoTime(string name, float time)
    {
        if (!isMotionGoTime(name) || _clips?[_nowStateName] is not { } state)
            return false;
        state.Time = time;
        return true;
    }

    /// <param name="name">A clip's file, without the side before its name.</param>
    public bool isMotionGoTime(string name) =>
        _charaModel?.Get<AnimationFileData>()?.getAnimationFilename(_nowStateName) is { Length: > 2 } file && (name.Length == 0 || name == file[2..]);

    public SceneObject getSceneObject() => Object;
    public SceneObject getTransform() => Object;
    public SceneObject? getBodyTransform() => _charaModel;
    public CharaMaterial? getCharaMaterial() => null;
    public SceneObject? getRendererObj() => null;
}
