/*
 * Lists a character's meeting scene and quest dramas as rows and hands the tapped one to the
 * parent for playing. Initialize refills the rows and has to run before BringIn, which refuses to
 * open an empty list. Row and quest are tied by position alone: the n-th child of the rows belongs
 * to the n-th entry of the id list.
 */
namespace Veylorn;

/// <summary>The dramas of one character; those of quests that are not won yet are grey.</summary>
public sealed class PanelDramaSelect : CharaInfoPopup
{
    public const string TemplatePath = "2D/Prefab/Party/Panel_PlayDrama";
    const int RowHeight = 77, Margins = 63, MostRowsInView = 6;

    [Ui] Widget _baseWindow;
    [Ui] ScrollView _scrollView;
    [Ui] SceneObject _rows, _rowTemplate;

    /// <summary>
    /// Runs parallel to the visible rows; Select looks the quest up by the row's sibling index, so
    /// reordering the children would play the wrong drama.
    /// </summary>
    readonly List<int> _questID = [];

    /// <summary>The first row is the meeting with the character.</summary>
    bool _hasNewComer;
    CharaDetailDrama _panelParent;

    /// <summary>Ids below 10, and 40, stand for ways to get a character that have no scene.</summary>
    public static bool HasMeeting(charaParameter chara) => chara.first_quest is >= 10 and not 40;

    public void Initialize(CharaDetailDrama parent, charaParameter chara)
    {
        (_panelParent, _hasNewComer) = (parent, HasMeeting(chara));
        _questID.Clear();
        if (_hasNewComer)
            AddRow(chara.first_quest, $"邂逅\n「{chara.name}」", isOpen: true);
        foreach (var episode in DataManager.episode.getCharaEpisode(chara.cid) ?? [])
            foreach (var quest in (episode.quest ?? []).Select(DataManager.quest.findDigest).OfType<QuestDigest>())
                AddRow(quest.quest_id, $"{episode.name}\n「{quest.name}」", DataManager.quest.isCleared(quest.quest_id));
        // Rows left from a longer list are hidden, not destroyed, so that AddRow can take them up
        // again.
        foreach (var surplus in _rows.Children.Skip(_questID.Count))
            surplus.Active = false;
        // Three rows give 3 * 77 + 63 = 294; from six rows on it stays at 525 and the rest is
        // scrolled to.
        _baseWindow.Height = Math.Min(_questID.Count, MostRowsInView) * RowHeight + Margins;
    }

    public override void BringIn()
    {
        if (_questID.Count == 0)
            return;
        base.BringIn();
        _scrollView.ResetPosition();
    }

    void AddRow(int questId, string text, bool isOpen)
    {
        var index = _questID.Count;
        // The count before adding is the new row's position: an existing child is reused there,
        // and the template is cloned only when none is left.
        var row = _rows.Children.ElementAtOrDefault(index) ?? _rowTemplate.Clone(_rows, $"Drama_{index}");
        (row.Active, row.LocalY, row.Get<Button>()!.IsEnabled) = (true, -RowHeight * index, isOpen);
        var label = row.GetBelow<Label>()!;
        (label.Text, label.Color) = (text, isOpen ? Color.White : AbilityButton.DisabledText);
        _questID.Add(questId);
    }

    void Select(SceneObject row)
    {
        Sfx.Play("SE_FIX");
        _panelParent.PlayQuestDrama(_questID[row.SiblingIndex], isNewComer: _hasNewComer && row.SiblingIndex == 0);
    }
}
