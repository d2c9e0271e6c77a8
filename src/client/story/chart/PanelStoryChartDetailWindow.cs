/*
 * Shows one node of the chart and answers whether its drama or its quest was chosen. Initialize
 * makes a hero icon for each active row and selects the first; tapping an icon calls UpdateData,
 * which refills the window for that hero's row. The row in _curQuestTreeData is the shared state:
 * GetQuestList reads it, and PanelStoryChart reads it again after the answer.
 */
using static Veylorn.PanelChartMap;

namespace Veylorn;

/// <summary>Tells what happens at a node, for each hero who has come there, and leads to its scenes or its quest.</summary>
public sealed class PanelStoryChartDetailWindow : AnswerWindow<PanelStoryChartDetailWindow.CallBackType>
{
    public enum CallBackType { None, Drama, Quest }

    const int NarrowWidth = 850, WideWidth = 1025, HeroesInView = 4;

    [Ui] Label _labelStory, _txtInactive, _labelTitle, _labelChapterTitle, _labelText;
    [Ui] QuestPlaceIcon _placeIcon;
    [Ui] Sprite _spriteIcon, _spriteBase;
    [Ui] Grid _nullHeroIcon, _nullPickupCharacter;
    [Ui] ScrollView _scrollView;
    [Ui] SceneObject _nullHero, _nullContent, _nullActive, _nullCharacterNormal, _nullCharacterAccompanyHero, _buttonDrama;
    [Ui] Picture _textureLogo, _chara, _chara1, _chara2;
    [Ui] PanelStoryChartDifficulty m_panelStoryChartDifficulty;

    readonly List<StoryChartHeroIcon> _heroIconList = [];
    readonly List<SceneObject> _pickupCharaIconList = [];

    public QuestTreeData _curQuestTreeData { get; private set; }

    /// <summary>
    /// A row without quests gives an empty array, so callers need no null check.
    /// </summary>
    public int[] GetQuestList() => _curQuestTreeData.quest_ary ?? [];

    /// <summary>
    /// Needs a node with at least one active row, which PanelStoryChart checks first. Chapter and
    /// area come from the first row, active or not.
    /// </summary>
    public void Initialize(QuestTreeData[] node)
    {
        _labelStory.Text = $"第{node[0].story}章";
        _spriteIcon.SpriteName = $"Story_Icon03_{node[0].area_id + 1:D2}";
        // The index is taken before filtering, so icon names keep the row's place in the node:
        // with rows 0 and 2 active they begin with 00 and 02.
        foreach (var (i, row) in node.Index().Where(entry => entry.Item.IsActive()))
        {
            var icon = StoryFrame.Create<StoryChartHeroIcon>("StoryChartHeroIcon", _nullHeroIcon.Object);
            icon.Object.Name = $"{i:D2}_StoryChartHeroIcon";
            icon.Initialize(row, UpdateData);
            _heroIconList.Add(icon);
        }
        _nullHeroIcon.Reposition();
        // Up to four heroes fit without scrolling; the fifth turns it on.
        _scrollView.Enabled = _heroIconList.Count > HeroesInView;
        // A lone hero leaves nothing to choose, so the strip is hidden and the window takes its
        // narrow width.
        _nullHero.Active = _heroIconList.Count > 1;
        _spriteBase.Width = _nullHero.Active ? WideWidth : NarrowWidth;
        // Moves the content by half the extra width: half of 175 when wide, 0 when narrow.
        _nullContent.LocalX = (_spriteBase.Width - NarrowWidth) / 2;
        ScreenCover.Shrink(_spriteBase.Object, _spriteBase.Width);
        UpdateData(_heroIconList[0].questTreeData);
    }

    void UpdateData(QuestTreeData row)
    {
        // Tapping the selected hero again changes nothing. On the first call no row is set yet, so
        // the window is filled.
        if (row == _curQuestTreeData)
            return;
        // Must be set before the quests are gathered below, since GetQuestList reads this
        // property.
        _curQuestTreeData = row;
        _heroIconList.ForEach(icon => icon.SetSelected(icon.questTreeData == row));
        m_panelStoryChartDifficulty.SetProgressInfo(ProgressIconType.Dialog, GetProgressInfo(row));

        // Ids for which no digest is found drop out here. If none is left, the window shows the
        // inactive text instead of the node's content.
        var quests = GetQuestList().Select(DataManager.quest.findDigest).OfType<QuestDigest>().ToArray();
        (_nullActive.Active, _txtInactive.Object.Active) = (quests.Length > 0, quests.Length == 0);
        // Chooses between the two inactive texts: the hero's story is over, or this part is not
        // yet released.
        var isOver = DataManager.quest.V3MainConstantData.IsMainStoryComplete(row.hero_id);
        _txtInactive.Text = isOver ? daQuest.GetHeroStory(row.hero_id, false) + "已經結束。" : "故事尚未發布。";
        _labelTitle.Text = quests.FirstOrDefault()?.GetEpisodeTitle2() ?? "";
        _labelChapterTitle.Text = row.title ?? "";
        // Spaces in the summary serve as line breaks.
        _labelText.Text = row.summary?.Replace(' ', '\n') ?? "";
        // The length is tested because All is true for an empty list, which would offer scenes
        // where there are no quests.
        _buttonDrama.Active = quests.Length > 0 && quests.All(quest => quest.IsV3Finished());
        ShowPickups(quests);
        _placeIcon.SetIcon(row.GetQuestDigest());
        (_nullCharacterNormal.Active, _nullCharacterAccompanyHero.Active) = (!row.is_accompany_hero, row.is_accompany_hero);
        (row.is_accompany_hero ? _chara1 : _chara).SetCharaFaceTexture(daQuest.GetHeroCharaID(row.hero_id));
        // The companion is hero 0. Without one, 0 is passed and the picture is cleared, so that no
        // face remains from the row shown before.
        _chara2.SetCharaFaceTexture(row.is_accompany_hero ? daQuest.GetHeroCharaID(0) : 0);
        _textureLogo.ShowHeroSymbol(row.hero_id);
    }

    void ShowPickups(QuestDigest[] quests)
    {
        // The icons of the previous hero are destroyed at once, before the new ones are made, so
        // that the grid is not laid out with both.
        _pickupCharaIconList.ForEach(icon => icon.DestroyNow());
        _pickupCharaIconList.Clear();
        foreach (var quest in quests.Where(quest => quest.pickup_character > 0))
        {
            var icon = StoryFrame.Create<Picture>("PickupCharaIcon", _nullPickupCharacter.Object);
            icon.ShowCharaIcon(quest.pickup_character);
            icon.Object.Find("Clear")!.Active = quest.IsPickupReward();
            _pickupCharaIconList.Add(icon.Object);
        }
        _nullPickupCharacter.Reposition();
    }

    void OnTapDrama() => Answer(CallBackType.Drama, "SE_FIX");
    void OnTapQuest() => Answer(CallBackType.Quest, "SE_FIX");

    /// <summary>
    /// Closing answers None, on which PanelStoryChart only puts the window away.
    /// </summary>
    protected override void Back() => Answer(CallBackType.None);
    protected override void Close() => Back();
}
