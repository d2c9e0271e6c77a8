/*
 * Shows the border that was reached while a jingle plays over lowered music; both ways of closing
 * answer true and bring the music back.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>Celebrates that the affection of all characters together has reached a reward.</summary>
public sealed class TotalFavorClearDialog : DecisionDialog
{
    const float MusicFade = 0.3f, MusicUnderJingle = 0.25f;

    [Ui] Label _text;

    /// <summary>
    /// The invariant culture keeps the comma in every language: 12000 becomes 12,000.
    /// </summary>
    public void SetText(int border) =>
        _text.Text = $"總親愛度\n{WkitFontColorTag.red}{border.ToString("#,0", CultureInfo.InvariantCulture)}{WkitFontColorTag.end} 達成！";

    public override void BringIn(Action<bool>? tapCallback, Action<bool>? finishCallback)
    {
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, MusicUnderJingle);
        Sfx.Play("JINGLE_SHINAIDO_GET_01");
        base.BringIn(tapCallback, finishCallback);
    }

    protected override void Ok()
    {
        // A press that Decide turns down must not start the fade again.
        if (Decide(true, "SE_FIX"))
            SoundManager.GetBgmPlayer().FadeIn(MusicFade);
    }

    protected override void Close() => Ok();
}
