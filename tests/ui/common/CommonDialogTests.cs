/*
 * Checks the common dialog: its buttons, back key, sounds, size, line breaks, titles and closing.
 * Each case creates one dialog, fills it through Show or SetCommonDialog, and collects the replies
 * in _answers. An answer does not close the dialog; the caller has to dismiss it, and may then
 * fill the same one again.
 */
using static Veylorn.PanelCommonDialog;

namespace Veylorn.Tests;

public sealed class CommonDialogTests : WindowTest
{
    readonly PanelCommonDialog _dialog;
    readonly List<string> _answers = [];
    /// <summary>
    /// Keeps the shared sound source as it was before the test, so that Dispose can put it back for
    /// the tests that follow.
    /// </summary>
    readonly Func<string, AudioClip?> _sounds = Artwork.Sounds;

    public CommonDialogTests() => _dialog = CreateCommonDialog(Stage.Root)!;

    public override void Dispose()
    {
        base.Dispose();
        Artwork.Sounds = _sounds;
    }

    void Show(bool ok = true, bool cancel = false, string message = "好", bool closeAnywhere = false) =>
        _dialog.SetCommonDialog(Answer, TitleType.TextOnly, "標題", message, ok, cancel, closeAnywhere);

    void Answer(bool ok) => _answers.Add(ok ? "ok" : "cancel");

    /// <summary>
    /// The window grows while it opens, so a scale of 1 marks the end of that; two more frames let
    /// it settle.
    /// </summary>
    void WaitOpen() => Stage.WaitUntil(() => _dialog.GetWindowRootTransform().Parent!.LocalScale.X == 1).Run(2);

    /// <summary>
    /// Back means cancel only if there is a cancel button and it was allowed to take the key.
    /// Otherwise OK answers, and without any button nothing does.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, "cancel")]
    [InlineData(true, true, false, "ok")]
    [InlineData(true, false, true, "ok")]
    [InlineData(false, true, true, "cancel")]
    [InlineData(false, false, true, "")]
    public void Back_key_answers_once(bool ok, bool cancel, bool backCancels, string answer)
    {
        Show(ok, cancel);
        _dialog.SetCancelButtonTxt("否", backCancels);
        // The dialog is still opening, so this press must be lost and not kept for later.
        Stage.PressBack();
        Assert.Empty(_answers);

        WaitOpen();
        Stage.PressBack().PressBack();
        Assert.Equal(answer, string.Join(" ", _answers));
    }

    [Fact]
    public void Taps_answer_once_and_the_caller_closes()
    {
        Show(cancel: true);
        _dialog.SetOKButtonTxt("是");
        Stage.Tap("是");
        // A direct call after the tap must not bring a second answer.
        _dialog.OK();
        Assert.Equal(["ok"], _answers);
        Assert.False(_dialog.IsDialogClosed());

        _dialog.Dismiss();
        Stage.WaitUntil(_dialog.IsDialogClosed);
        // Filling the dialog again must allow a new answer and bring back the standard OK text in
        // place of 是.
        Show(cancel: true);
        Stage.Tap("取消");
        Assert.Equal(["ok", "cancel"], _answers);
        Assert.Equal("OK", _dialog.GetOKButtonTxt());
    }

    [Theory]
    [InlineData("否", "好", "SE_FIX")]
    [InlineData("否", "否", "SE_CANCEL")]
    [InlineData("", "好", "SE_TOUCH")]
    public void A_question_sounds_as_a_decision_and_a_notice_as_a_touch(string cancel, string tapped, string sound)
    {
        Artwork.Sounds = static path => AudioClip.Silence(Path.GetFileName(path));
        Ask(Stage.Root, "真的嗎？", ok: "好", cancel: cancel);

        Stage.Tap(tapped);

        // A cue has a source only after it was played, so this also fails if two cues sound for
        // one tap.
        Assert.Equal([sound], new[] { "SE_FIX", "SE_CANCEL", "SE_TOUCH" }.Where(cue => SoundManager.GetSePlayer().GetSESource(cue) is not null));
    }

    /// <summary>
    /// A touch outside can stand for one button only. With two buttons the request is reported as
    /// an error and such a touch does nothing.
    /// </summary>
    [Fact]
    public void Touch_beside_the_window_stands_for_its_only_button()
    {
        Show(closeAnywhere: true);
        WaitOpen();
        Stage.TapAt(new(20, 20));
        Assert.Equal(["ok"], _answers);

        Show(cancel: true, closeAnywhere: true);
        Assert.Equal(["Invalid arguments : (okButton, cancelButton, closeAnywhere) =(True, True, True)"], Stage.Errors);
        Stage.Errors.Clear();
        Stage.TapAt(new(20, 20));
        Assert.Single(_answers);
    }

    [Theory]
    [InlineData(1, 1136, 550, 550)]
    [InlineData(30, 1136, 760, 760)]
    // Lines break at the widest a text may be, on a narrow screen earlier.
    [InlineData(90, 1136, 1040, 1070)]
    [InlineData(90, 960, 890, 920)]
    public void Frame_takes_the_size_of_the_text(int letters, int screen, int least, int most)
    {
        // The screen is set before the text, since the widest line depends on it: 90 letters get
        // about 1050 at 1136 but only about 900 at 960.
        Screen.Resize(screen, 640);
        Show(message: new('字', letters));
        var frame = World.Find("_spriteBase")!.Get<Sprite>()!;
        Assert.InRange(frame.Width, least, most);
        // The window root sits half the frame's height up, so it has to move whenever the text
        // changes the height.
        Assert.Equal(frame.Height / 2f, _dialog.GetWindowRootTransform().LocalPosition.Y);
        Stage.WaitUntil(() => Ui.HitTest(new(screen / 2, 320)) is not null).Tap("OK");
    }

    /// <summary>
    /// In the first text 損失。 would stand alone on its line, so the break moves back to the comma
    /// before it. The other two texts keep their breaks.
    /// </summary>
    [Theory]
    [InlineData("寶箱或金幣、經驗值都會\n損失。\n\n確定嗎？", "寶箱或金幣、\n經驗值都會損失。\n\n確定嗎？")]
    [InlineData("寶箱、金幣都會損失。\n好嗎？", "寶箱、金幣都會損失。\n好嗎？")]
    [InlineData("金幣、寶石\n鑰匙", "金幣、寶石\n鑰匙")]
    public void A_word_is_not_left_on_a_line_of_its_own(string message, string shown)
    {
        Show(message: message);

        Assert.Equal(shown, Stage.TextOf("_txtMessage"));
    }

    [Fact]
    public void Message_goes_to_an_object_by_name()
    {
        var owner = new SceneObject("Owner", Stage.Root).Add<Listener>();
        // The verbatim string holds a backslash and an n, which the dialog must turn into a real
        // line break.
        _dialog.SetCommonDialog(owner.Object, "OnAnswer", TitleType.None, "", @"一\n二", true, true);
        Assert.Equal("一\n二", Stage.TextOf("_txtMessage"));
        Stage.Tap("_buttonCancel");
        // An object addressed by name receives the caption of the tapped button instead of a bool.
        Assert.Equal("取消", owner.Heard);
    }

    [Fact]
    public void Destroyed_after_it_has_told_the_last_answer()
    {
        var existed = false;
        // The first callback already asks for destruction, yet the second must still find the
        // dialog alive.
        _dialog.SetCommonDialog(_ => _dialog.Dismiss(destroy: true), ok => existed = ok && _dialog, TitleType.None, "", "好", true, false);
        Stage.Tap("OK").WaitUntil(() => !_dialog);
        Assert.True(existed);
    }

    [Fact]
    public void Picture_titles_carry_a_caption()
    {
        _dialog.SetCommonDialog(null, TitleType.Prefab, TipsTitlePrefab, "好", true, false, caption: "關於屬性");
        _dialog.SetCommonDialog(null, TitleType.Prefab, CautionTitlePrefab, "好", true, false);
        Stage.Run();
        Assert.Equal("注意", Stage.TextOf("_nullPrefabTitle"));
        // The second title replaces the first, and the caption of the first must go with it.
        Assert.False(Stage.Sees("關於屬性"));
        // A title that does not exist must not throw.
        _dialog.SetCommonDialog(null, TitleType.Prefab, "DialogTitle_Caption_Nobody", "好", true, false);
    }

    sealed class Listener : Component
    {
        public string Heard = "";
        void OnAnswer(string caption) => Heard = caption;
    }
}
