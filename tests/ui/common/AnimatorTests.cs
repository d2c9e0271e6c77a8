/*
 * Puts animation and effect components on a model and checks what they write into materials,
 * renderers, pictures and clip players. xUnit builds the class anew for each test case, so every
 * case gets its own stage and its own model with two renderers, and Dispose closes the stage. A
 * test adds a component, sets its fields, lets the stage run some frames and reads the values
 * back. Fields that are not public are filled through Set before any frame runs.
 */
using System.Numerics;

namespace Veylorn.Tests;

/// <summary>Components that come with models, templates and effects.</summary>
public sealed class AnimatorTests : IDisposable
{
    readonly Stage _stage = Stage.Open();
    readonly SceneObject _model = new("model");
    readonly Material _stiff = new("Unlit") { MainTexture = new("", 1, 1) }, _soft = new("Unlit");

    public AnimatorTests()
    {
        _model.Add<SkinRenderer>().Material = _soft;
        _model.Add<MeshRenderer>().Material = _stiff;
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Effects_write_their_fields_into_all_materials()
    {
        var effect = _model.Add<Material_the_black_body>();
        effect.SpiralPower = 7;
        _model.Add<Material_OutlineUnlit_Angel>().SubTexOffset = new(0.5f, 0.25f);
        _model.Add<MaterialAddColorAnimator>();
        _stage.Run();

        // Both renderer kinds are checked, so a component that serves just one of them fails here.
        // The offset (0.5, 0.25) must land in Z and W, behind a scale of 1 in X and Y.
        Assert.All(new[] { _stiff, _soft }, material =>
        {
            Assert.Equal(new Vector4(-1, 1, 1, 0), material.GetVector("_LtVector"));
            Assert.Equal(7, material.GetVector("_Sppow").X);
            Assert.Equal(new Vector4(1, 1, 0.5f, 0.25f), material.GetVector("_SubTex_ST"));
            Assert.Equal(Color.Black, material.GetColor("_AddColor"));
        });
    }

    [Fact]
    public void Textures_wait_scroll_and_stop()
    {
        var surface = new SceneObject("water").Add<MeshRenderer>();
        surface.Material = _stiff;
        var water = surface.Add<UVAnimation3>();
        (water.offsetU, water.scrollSpeedU, water.scrollSpeedV, water.delayTime, water.playTime) = (0.25f, -0.1f, 0.5f, 1, 2);
        // Runs on from where the last call stopped, so the seconds add up over the calls.
        Vector2 At(float seconds)
        {
            _stage.Run((int)(seconds * Time.FramesPerSecond));
            return new(_stiff.GetVector("_MainTex_ST").Z, _stiff.GetVector("_MainTex_ST").W);
        }

        // Still inside the delay of 1 second: U stays at offsetU and V at 0.
        Assert.Equal(new(0.25f, 0), At(0.9f));
        // Now 2 seconds in all, 1 of them scrolling, so V is about 0.5 × 1.
        Assert.InRange(At(1.1f).Y, 0.45f, 0.55f);
        // Now 5 seconds in all, but the play time ended after 2 seconds of scrolling: U stops at
        // 0.25 - 0.1 × 2 = 0.05.
        Assert.InRange(At(3).X, 0.04f, 0.06f);
    }

    [Theory]
    [InlineData(0.25f, 0.25f)]
    [InlineData(1.5f, 1)]
    public void Pictures_slide_in_their_frames(float factor, float u)
    {
        var picture = new SceneObject("sky", _stage.Root).Add<Picture>();
        picture.Uv = new(0, 0.5f, 2, 3);
        // A factor of 1.5 lies beyond the end and must still give 1; the other three parts of Uv
        // keep their values.
        picture.Add<TweenU>().Sample(factor, isFinished: false);
        Assert.Equal(new Vector4(u, 0.5f, 2, 3), picture.Uv);
    }

    [Fact]
    public void Clips_follow_each_other_after_a_pause()
    {
        var player = _model.Add<ClipPlayer>();
        player.AddClip(new("a", 0.2f));
        player.AddClip(new("b", 0.2f));
        var chain = _model.Add<AnimationObject>();
        Set(chain, "m_MotionList", new[] { "a", "b" });
        Set(chain, "m_SleepTime", 0.5f);

        _stage.Run(10);
        Assert.Equal((false, false), (player.IsPlaying(), _model.Get<MeshRenderer>()!.Enabled));
        // The waits are chained, so clip b is looked for only once a has been seen, and the finish
        // only after b.
        _stage.WaitUntil(() => player.IsPlaying("a"), 0.4f).WaitUntil(() => player.IsPlaying("b"), 0.4f).WaitUntil(chain.isFinish, 0.4f);
        Assert.True(_model.Get<MeshRenderer>()!.Enabled);
    }

    [Fact]
    public void A_tilted_device_turns_the_picture_the_short_way()
    {
        var tilt = _model.Add<GyroscopeRotate>();
        Set(tilt, "_targetPoint", _model);
        Set(tilt, "_useSmoothly", true);
        Set(tilt, "_smoothRotatiionSpeed", 4f);
        Input.Gyroscope = new(new(0.5f, 0, 0, 1), default, default, default);
        _stage.Run(20);
        // Reset before the assertion, because the static value would outlive a failed test.
        Input.Gyroscope = null;
        // Angles are read from 0 to 360, so a small turn below zero shows up as about 350.
        Assert.InRange(_model.LocalAngles.X, 346, 354);
    }

    sealed class Owner : Component
    {
        public string Heard = "";
        void FinishCharaAppear() => Heard += "in ";
        void FinishCharaExit() => Heard += "out ";
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 15)]
    public void A_character_comes_and_goes_and_says_so(bool atOnce, int frames)
    {
        var owner = _stage.Root.Add<Owner>();
        var character = Resources.Instantiate<CommonCharacter>("2D/Prefab/Common/CommonCharacter", _stage.Root)!;
        character.Initialize(_stage.Root, "");
        Assert.True(character.IsReady);
        Assert.Contains("bundle is not found. [Trimmed_WholeLong/]", Assert.Single(_stage.Errors));
        // The missing bundle is expected and leaves the character ready.
        _stage.Errors.Clear();

        character.BringIn(atOnce);
        _stage.Run(frames);
        Assert.Equal(("in ", true), (owner.Heard, character.IsDisp));
        character.Dismiss();
        _stage.WaitUntil(character.IsDismiss);
        Assert.Equal(("in out ", false), (owner.Heard, character.IsDisp));
    }

    /// <summary>
    /// Finds just instance fields that are not public. A misspelt name makes GetField return null
    /// and the call throw.
    /// </summary>
    static void Set(Component component, string field, object value) =>
        component.GetType().GetField(field, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.SetValue(component, value);
}
