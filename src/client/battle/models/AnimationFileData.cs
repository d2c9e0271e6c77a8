namespace Veylorn;

/// <summary>Which file each of a body's clips came from.</summary>
public sealed class AnimationFileData : Component
{
    public sealed record cData(string _AnimName, string _Filename, string _MotionPath, ClipWrap Wrap, float _fLength);

    readonly List<cData> _clips = [];

    public void setAnimationData(string anim_name, string anim_file, string motion_path, ClipWrap wrap, float length)
    {
        _clips.RemoveAll(clip => clip._AnimName == anim_name);
        _clips.Add(new(anim_name, anim_file, motion_path, wrap, length));
    }

    public cData? getAnimationData(string anim_name) => _clips.Find(clip => clip._AnimName == anim_name);

    /// <summary>The file's name with the side before it, as in "r_wait"; empty for a clip that is not listed.</summary>
    public string getAnimationFilename(string anim_name) => getAnimationData(anim_name)?._Filename ?? "";

    public string getAnimationMotionPath(string anim_name) => getAnimationData(anim_name)?._MotionPath ?? "";
}
