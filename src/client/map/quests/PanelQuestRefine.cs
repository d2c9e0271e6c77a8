/*
 * Offers three filters as buttons and answers with the one tapped, or with None when the player
 * goes back.
 */
namespace Veylorn;

/// <summary>Asks whether all quests are listed, or only those with something left to do.</summary>
public sealed class PanelQuestRefine : AnswerWindow<PanelQuestRefine.CallBackType>
{
    public enum CallBackType { None, All, NoComplete, NoClear }

    [Ui] Button[] _spriteButton;

    public void SetButton(CallBackType current)
    {
        // Button 0 stands for All, so NoClear (3) marks button 3 - 1 = 2; None gives -1, which is
        // raised to 0.
        foreach (var (i, button) in _spriteButton.Index())
            button.Get<Sprite>()!.SpriteName = button.NormalSprite = i == Math.Max(current - CallBackType.All, 0) ? "Com_Button02_Normal07" : "Com_Button02_Normal06";
    }

    protected override void Back() => Answer(CallBackType.None);

    void OnTapAll() => Answer(CallBackType.All);
    void OnTapNoComplete() => Answer(CallBackType.NoComplete);
    void OnTapNoClear() => Answer(CallBackType.NoClear);
    void OnTapBack() => Back();
}
