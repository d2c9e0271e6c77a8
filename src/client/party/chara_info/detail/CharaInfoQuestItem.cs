/*
 * A list row that holds a quest's id and, when its button is tapped, reports that id to the object
 * given to InitItem.
 */
namespace Veylorn;

/// <summary>A quest that features the character, with the way there.</summary>
public sealed class CharaInfoQuestItem : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/QuestItem";

    [Ui] Label _txtQuestName;
    [Ui] Button _btnGo;

    SceneObject? _parentObj;
    int _questId = -1;

    public void InitItem(SceneObject parent, int questId, string text, bool isEnabled)
    {
        _parentObj = parent;
        (_questId, _txtQuestName.Text) = (questId, text);
        _txtQuestName.Color = isEnabled ? Color.White : CharaDetailBase.Grey;
        _btnGo.IsEnabled = isEnabled;
    }

    public void HideGoBtn(bool hide) => _btnGo.Object.Active = !hide;

    /// <summary>
    /// Sent by name, so the receiver needs a method called OnSelectPickupGo that takes the quest's
    /// id.
    /// </summary>
    void OnSelectGo() => _parentObj?.Send("OnSelectPickupGo", _questId);
}
