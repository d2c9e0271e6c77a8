/*
 * Shows the story digest with the player's name filled in, behind an OK button that the creator
 * unlocks. SeqIntro creates it before it asks the server to skip the lessons, so that the player
 * can read meanwhile, and calls EnableOkButton when the server has agreed. The tap then runs the
 * callback given to Create.
 */
namespace Veylorn;

/// <summary>What has happened in the story that a player skips with the lessons.</summary>
public sealed class PanelTutorialSkipDigest : Component
{
    [Ui] Button _btnOk;
    [Ui] Label _labelDigestTxt;

    Action _callback;

    /// <summary>Its OK waits for <see cref="EnableOkButton"/>.</summary>
    public static PanelTutorialSkipDigest Create(SceneObject parent, string playerName, Action callback)
    {
        var digest = Resources.Instantiate<PanelTutorialSkipDigest>("2D/Prefab/Tutorial/Panel_Tut_TutorialDigest", parent)!;
        digest._callback = callback;
        digest._labelDigestTxt.Text = $"""
            在聽潮林的盡頭醒來的{playerName}，
            手裡只有一塊寫著名字的木板。

            每到夜裡，霧就會上岸
            拿走各種東西的名字。
            沒有了名字的東西，誰也看不見。

            {playerName}和獵人璃音、修女米菈一起
            找回了湯匙、麵包店和早上。

            守橋人巴爾多也加入了義勇軍，
            一行人往亮著燈的塔走去。
            """;
        return digest;
    }

    public void EnableOkButton() => _btnOk.IsEnabled = true;

    void OnSelectOk()
    {
        Sfx.Play("SE_FIX");
        // Off before the callback runs, so that a second tap can't finish the skip twice.
        _btnOk.IsEnabled = false;
        _callback();
    }
}
