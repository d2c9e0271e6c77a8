/*
 * Shows one of two looks and opens one of two story screens, both chosen by whether the stored map
 * at index 0 is 1. Initialize sets the look once, but a touch reads the map anew. The badge too
 * changes only when SetBadge is called.
 */
namespace Veylorn;

/// <summary>Leads from a map to its stories.</summary>
public sealed class PanelStoryButton : Component
{
    public const string _playerPrefs = "StoryButtonDate";

    [Ui] SceneObject _nullVer1, _nullVer3, _textObject;
    [Ui] Label _text;
    [Ui] PanelNumCrc _badge;

    SceneObject? _owner;

    static bool IsThirdMap => SequenceManager.GetPrefsSequenceMap(0) == 1;

    public void Initialize(SceneObject owner)
    {
        _owner = owner;
        (_nullVer1.Active, _nullVer3.Active) = (!IsThirdMap, IsThirdMap);
        _badge.Initialize("！");
        SetBadge();
    }

    public void SetBadge() => _badge.Object.Active = DataManager.quest.IsThereV3MainQuest();

    public void SetLabels(string? text)
    {
        // Null or empty hides the object and leaves the old text in the label.
        _textObject.Active = !string.IsNullOrEmpty(text);
        if (_textObject.Active)
            _text.Text = text!;
    }

    public void OnTouch()
    {
        Sfx.Play("SE_FIX");
        if (IsThirdMap)
        {
            SequenceManager.ChangeSequence("V3MainStorySelect");
            return;
        }
        PanelStoryChart.CharaQuestOpenFlag = true;
        SequenceManager.ChangeSequence("StoryChart", TransitionType.Fade);
    }
}
