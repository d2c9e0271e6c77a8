namespace Veylorn;

/// <summary>A character in the book, with a mark for each of their own quests. One whom the player has not met is a question mark.</summary>
public sealed class ArcanaScenarioListItem : Component
{
    const string _unkonownIcon = "2D/Texture/Card/main_gui_question_02";

    [Ui] CachedPicture _charaIcon;
    [Ui] List<Sprite> _checkBox = [];

    int _charaID;
    Action<int>? _select;

    public void SetCharaInfo(int charaID, CardResourceManager pictures, Action<int> select)
    {
        var isOwned = UtilityCharacter.GetCharaQuestInfo(charaID, out var questNum, out var clearedNum);
        (_charaID, _select, Object.Name) = (charaID, isOwned ? select : null, $"Chara_{charaID}");
        if (isOwned)
            _charaIcon.ShowIcon(pictures, charaID);
        else
            _charaIcon.Show(Resources.Load<Texture>(_unkonownIcon));
        foreach (var (index, mark) in _checkBox.Index())
            (mark.Enabled, mark.SpriteName) = (index < questNum, index < clearedNum ? "main_gui_box_fill_01" : "main_gui_box_empty_01");
    }

    public void OnSelectedItem()
    {
        if (_select is null)
            return;
        Sfx.Play("SE_TOUCH");
        _select(_charaID);
    }
}
