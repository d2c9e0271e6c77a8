/*
 * Shows a reward's texts with the hero's symbol and waits for OK. Back counts as OK, so both give
 * true and the caller has no refusal to handle.
 */
namespace Veylorn;

/// <summary>Names the lasting reward that the player has just received.</summary>
public sealed class PanelStoryChartDialog : AnswerWindow<bool>
{
    [Ui] Label _labelTitle, _labelTextTop, _labelBuff;
    [Ui] Picture _symbol;

    public void CreateDialog(string title, string message, string buff, int hero)
    {
        (_labelTitle.Text, _labelTextTop.Text, _labelBuff.Text) = (title, message, buff);
        _symbol.ShowHeroSymbol(hero);
        Sfx.Play("SE_QUEST_NEXT_02");
        BringIn(_ => Dismiss(true));
    }

    void OnTouchOK() => Answer(true, "SE_FIX");

    protected override void Back() => OnTouchOK();
}
