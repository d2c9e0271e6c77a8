/*
 * Loads a character's model in a routine and plays its motions by clip name, the names of MOTION
 * being the names of the clips. Play may be called before the model exists: _curMotion keeps the
 * wish, and Build starts it at the end. When a clip runs out, OnFrame returns to home_idle.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A character without weapons who knows the motions of the home and of a search, and rests between them.</summary>
public sealed class VignetteCharaModel : Component
{
    public enum MOTION { home_idle, home_01, home_02, home_03, home_04, home_05, home_06, tansaku_walk, tansaku_end }

    const float FadeSeconds = 0.2f;

    SceneObject? _charaModel;
    ClipPlayer? _charaAnim;
    MOTION _curMotion;

    public static string GetMotionName(MOTION motion) => motion.ToString();

    /// <param name="vmotionId">Below 1 for the character's own.</param>
    public void CreateCharaModel(int charaId, int vmotionId)
    {
        DestroyCharaModel();
        var chara = DataManager.chara.get(charaId);
        DebugUtils.Assert(chara is not null, $"無効なキャラIDが設定されています。ID:{charaId}");
        if (chara is not null)
            StartRoutine(Build(chara, vmotionId < 1 ? chara.vmotionid : vmotionId));
    }

    public void DestroyCharaModel()
    {
        // Stops a Build that is still waiting for its bundles, which would otherwise add the old
        // character after the new one was asked for.
        StopAllRoutines();
        _charaModel?.DestroyNow();
        (_charaModel, _charaAnim) = (null, null);
    }

    public void Play(MOTION motion)
    {
        // The motion in progress isn't started over. A gesture can be repeated once OnFrame has
        // gone back to home_idle.
        if (motion != _curMotion)
            ForcePlay(motion);
    }

    public void ForcePlay(MOTION motion)
    {
        _curMotion = motion;
        _charaAnim?.CrossFade(GetMotionName(motion), FadeSeconds);
    }

    protected override void OnFrame()
    {
        if (_charaAnim?.IsPlaying() == false)
            Play(MOTION.home_idle);
    }

    IEnumerator Build(charaParameter chara, int vmotionId)
    {
        CharacterFactory.LoadVignetteCharacter(chara, vmotionId, isCacheable: false, isDownloadOnly: false);
        // The count covers the bundle manager's whole queue, so requests made elsewhere also delay
        // the model.
        yield return Wait.For(static () => AssetBundleManager.Get().GetLoadRequestNum() < 1);
        _charaModel = CharacterFactory.CreateVignetteCharacter(chara, vmotionId)[0];
        if (_charaModel is not { } model)
            yield break;
        // The scale is at least 1: a modelscale of 0 gives 1, one of 2 stays 2.
        model.SetParent(Object);
        (model.LocalPosition, model.LocalScale, _charaAnim) = (Vector3.Zero, new(Math.Max(chara.modelscale, 1)), model.Get<ClipPlayer>());
        model.SetLayer(Layers.Of("Player"));
        // A gesture is made once, even where the battle repeats its clip.
        for (var gesture = MOTION.home_01; gesture <= MOTION.home_06; gesture++)
            _charaAnim?[GetMotionName(gesture)]?.Wrap = ClipWrap.Once;
        _charaAnim?.Play(GetMotionName(_curMotion));
    }
}
