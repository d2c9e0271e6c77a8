/*
 * Offers one button for each filter and answers with the one tapped. SetButton labels the buttons
 * and marks the current filter, OnTapButton reads the filter from the tapped button's tag, and
 * closing the window answers None. PanelStoryChart takes None as no change.
 */
namespace Veylorn;

/// <summary>Asks whose story the chart is to show. A button's tag is its filter less one.</summary>
public sealed class PanelHeroRefineWindow : AnswerWindow<PanelHeroRefineWindow.CallBackType>
{
    public enum CallBackType { None, All, HOME_00, HOME_01, HOME_02, HOME_03, HOME_04, HOME_05 }

    [Ui] Button[] _spriteButton;

    /// <summary>
    /// The distance from HOME_00 is the hero's number, so HOME_02 matches hero 2. None lies below
    /// HOME_00 and matches nobody.
    /// </summary>
    public static bool IsHeroConcerned(CallBackType filter, int heroType) =>
        filter == CallBackType.All || filter >= CallBackType.HOME_00 && filter - CallBackType.HOME_00 == heroType;

    /// <summary>
    /// Hero 0 is shown as a question mark instead of the name of a story; the later filters look
    /// theirs up by hero number.
    /// </summary>
    public static string GetRefineText(CallBackType filter) => filter switch
    {
        CallBackType.None => "",
        CallBackType.All => "全部",
        CallBackType.HOME_00 => "？",
        _ => daQuest.GetHeroStory(filter - CallBackType.HOME_00, accompany_hero: false),
    };

    public void SetButton(CallBackType current)
    {
        foreach (var button in _spriteButton)
        {
            var filter = FilterOf(button.Object);
            button.Object.GetBelow<Label>()!.Text = GetRefineText(filter);
            button.Get<Sprite>()!.SpriteName = button.NormalSprite = filter == current ? "Com_Button02_Normal07" : "Com_Button02_Normal06";
        }
    }

    /// <summary>
    /// Tag "0" gives All and tag "1" gives HOME_00. A tag that is no number gives None, so tapping
    /// such a button ends like closing the window.
    /// </summary>
    static CallBackType FilterOf(SceneObject button) => int.TryParse(button.Tag, out var tag) ? (CallBackType)(tag + 1) : CallBackType.None;

    void OnTapButton(SceneObject button) => Answer(FilterOf(button));

    protected override void Back() => Answer(CallBackType.None);
    protected override void Close() => Back();
}
