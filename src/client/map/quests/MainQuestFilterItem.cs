/*
 * Shows one hero's name and picture and tells its owner when tapped. Initialize leaves the button
 * unselected; MainQuestFilter then marks the chosen one through SetState.
 */
namespace Veylorn;

/// <summary>One hero's button in a town.</summary>
public sealed class MainQuestFilterItem : Component
{
    static readonly Color SelectedColor = new(1, 127 / 255f, 29 / 255f);

    [Ui] Sprite _spriteBase;
    [Ui] Label _labelName;
    [Ui] SceneObject _nullBadge, _nullSelected;

    SceneObject? _owner;
    bool _disable;

    public int heroType { get; private set; }

    /// <summary>
    /// Hero 0 takes picture (0 + 5) % 6 = 05, hero 1 takes 00 and hero 5 takes 04.
    /// </summary>
    public void Initialize(SceneObject owner, int hero, bool badge, bool disable)
    {
        (_owner, heroType, _disable, _nullBadge.Active) = (owner, hero, disable, badge);
        // The pictures are numbered with the army's own story last.
        (_spriteBase.SpriteName, _labelName.Text) = ($"Town_Button_MainStory{(hero + 5) % 6:D2}", daQuest.GetHeroStory(hero, false));
        SetState(false);
    }

    public void SetState(bool selected) => (_nullSelected.Active, _labelName.Color) = (selected, selected ? SelectedColor : Color.White);

    void OnTouch()
    {
        // A disabled button stays visible but gives neither sound nor message.
        if (_disable)
            return;
        Sfx.Play("SE_FIX");
        _owner?.Send("OnTouchItem", heroType, required: true);
    }
}
