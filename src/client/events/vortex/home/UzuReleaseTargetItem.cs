/*
 * Shows one required character's name, level, limit breaks and cleared quests. Initialize looks up
 * the quest counts itself but takes the growth values from its caller, where -1 throughout means
 * that the character is not owned.
 */
namespace Veylorn;

/// <summary>A character who must be known well before a vortex opens: how far they have grown, and their quests.</summary>
public sealed class UzuReleaseTargetItem : Component
{
    static readonly Color NotOwned = new(0.39f, 0.39f, 0.39f);

    [Ui] Sprite _baseSprite;
    [Ui] Label _nameLabel, _levelLabel;
    [Ui] SceneObject _nullParameter, _nullClear;
    [Ui] SceneObject[] _limitBreakBacks, _limitBreakFronts;
    [Ui] Grid _questGrid;
    [Ui] Sprite[] _questMarks;

    public void Initialize(int charaId, int level, int limitBreakMax, int limitBreak)
    {
        SetName(charaId);
        SetParameter(level, limitBreakMax, limitBreak);
        SetQuestProgress(UtilityCharacter.GetCharaQuestNum(charaId), UtilityCharacter.GetCharaQuestClearNum(charaId));
    }

    public void SetName(int charaId) => _nameLabel.Text = DataManager.chara.get(charaId) is { } chara ? $"{chara.title} {chara.name}" : "";

    /// <summary>
    /// With a maximum of 4 and 2 reached, four backs and two fronts are shown. Values of -1 hide
    /// the whole block and turn the name grey.
    /// </summary>
    public void SetParameter(int level, int limitBreakMax, int limitBreak)
    {
        (_nullParameter.Active, _levelLabel.Text) = (limitBreakMax >= 1 || level >= 1, level > 0 ? $"Lv.{level}" : "");
        for (var i = 0; i < _limitBreakBacks.Length; i++)
            (_limitBreakBacks[i].Active, _limitBreakFronts[i].Active) = (i < limitBreakMax, i < limitBreak);
        _nameLabel.Color = limitBreak < 0 || limitBreakMax < 1 ? NotOwned : Color.White;
    }

    /// <summary>
    /// With 3 quests and 1 cleared, three marks show and the first is filled. Equal counts show the
    /// clear sign and switch the base sprite.
    /// </summary>
    public void SetQuestProgress(int maxQuestNum, int clearedQuestNum)
    {
        foreach (var (i, mark) in _questMarks.Index())
            (mark.Object.Active, mark.SpriteName) = (i < maxQuestNum, i < clearedQuestNum ? "Scenario_drama_icon" : "Scenario_drama_icon_base");
        _questGrid.Reposition();
        _nullClear.Active = clearedQuestNum == maxQuestNum;
        _baseSprite.SpriteName = _nullClear.Active ? "main_gui_Uzu_Soul6" : "main_gui_Uzu_Soul3";
    }
}
