using static Veylorn.PanelChartMap;

namespace Veylorn;

/// <summary>Tells what happens at a node, for each hero who has come there, and leads to its scenes or its quest.</summary>
public sealed class PanelStoryChartDetailWindow : AnswerWindow<PanelStoryChartDetailWindow.CallBackType>
{
    public enum CallBackType { None, Drama, Quest }

    const int NarrowWidth = 850, WideWidth = 1025, HeroesInView = 4;

    [Ui] Label _labelStory, _txtInactive, _labelTitle, _labelChapterTitle, _labelText, _placeName;
    [Ui] Sprite _spriteIcon, _spriteBase;
    [Ui] Grid _nullHeroIcon, _nullPickupCharacter;
    [Ui] ScrollView _scrollView;
    [Ui] SceneObject _nullHero, _nullContent, _nullActive, _nullPlaceIcon, _buttonDrama;
    [Ui] Picture _textureLogo, _chara, _chara1, _chara2;
    [Ui] PanelStoryChartDifficulty m_panelStoryChartDifficulty;

    readonly List<StoryChartHeroIcon> _heroIconList = [];
    readonly List<SceneObject> _ofShownRow = [];

    public QuestTreeData Shown { get; private set; }

    public void Initialize(QuestTreeData[] node)
    {
        _labelStory.Text = $"第{node[0].story}章";
        _spriteIcon.SpriteName = $"Story_Icon03_{node[0].area_id + 1:D2}";
        foreach (var (i, row) in node.Index().Where(entry => entry.Item.IsActive()))
        {
            var icon = StoryFrame.Create<StoryChartHeroIcon>("StoryChartHeroIcon", _nullHeroIcon.Object);
            icon.Object.Name = $"{i:D2}_StoryChartHeroIcon";
            icon.Initialize(row, UpdateData);
            _heroIconList.Add(icon);
        }
        _nullHeroIcon.Reposition();
        _scrollView.Enabled = _heroIconList.Count > HeroesInView;
        _nullHero.Active = _heroIconList.Count > 1;
        _spriteBase.Width = _nullHero.Active ? WideWidth : NarrowWidth;
        _nullContent.LocalX = (_spriteBase.Width - NarrowWidth) / 2;
        ScreenCover.Shrink(_spriteBase.Object, _spriteBase.Width);
        UpdateData(_heroIconList[0].questTreeData);
    }

    void UpdateData(QuestTreeData row)
    {
        if (row == Shown)
            return;
        Shown = row;
        _heroIconList.ForEach(icon => icon.SetSelected(icon.questTreeData == row));
        _ofShownRow.ForEach(made => made.DestroyNow());
        _ofShownRow.Clear();
        m_panelStoryChartDifficulty.SetProgressInfo(ProgressIconType.Dialog, GetProgressInfo(row));

        var quests = (row.quest_ary ?? []).Select(DataManager.quest.findDigest).OfType<QuestDigest>().ToArray();
        (_nullActive.Active, _txtInactive.Object.Active) = (quests.Length > 0, quests.Length == 0);
        _txtInactive.Text = DataManager.quest.V3MainConstantData.IsMainStoryComplete(row.hero_id) ? daQuest.GetHeroStory(row.hero_id, false) + "已經結束。" : "故事尚未發布。";
        _labelTitle.Text = quests.FirstOrDefault()?.GetEpisodeTitle2() ?? "";
        _labelChapterTitle.Text = row.title ?? "";
        _labelText.Text = row.summary?.Replace(' ', '\n') ?? "";
        _buttonDrama.Active = quests.Length > 0 && quests.All(quest => quest.IsV3Finished());
        ShowPickups(quests);
        ShowPlace(row.GetQuestDigest());
        _chara.ShowHeroFace(row.is_accompany_hero ? 0 : daQuest.GetHeroCharaID(row.hero_id));
        _chara1.ShowHeroFace(row.is_accompany_hero ? daQuest.GetHeroCharaID(row.hero_id) : 0);
        _chara2.ShowHeroFace(row.is_accompany_hero ? daQuest.GetHeroCharaID(0) : 0);
        _textureLogo.ShowHeroSymbol(row.hero_id);
    }

    void ShowPickups(QuestDigest[] quests)
    {
        foreach (var quest in quests.Where(quest => quest.pickup_character > 0))
        {
            var icon = StoryFrame.Create<Picture>("PickupCharaIcon", _nullPickupCharacter.Object);
            icon.ShowCharaIcon(quest.pickup_character);
            icon.Object.Find("Clear")!.Active = quest.IsPickupReward();
            _ofShownRow.Add(icon.Object);
        }
        _nullPickupCharacter.Reposition();
    }

    void ShowPlace(QuestDigest? quest)
    {
        var place = quest is null ? null : DataManager.map.getAreaInfo(quest.area_id)?.getPlace(quest.place_id);
        _placeName.Text = place?.name ?? "";
        if (place is { icon: > 0 } && MapIconItem.CreateLocalArt(place.icon, _nullPlaceIcon) is { } art)
            _ofShownRow.Add(art);
    }

    void OnTapDrama() => Answer(CallBackType.Drama, "SE_FIX");
    void OnTapQuest() => Answer(CallBackType.Quest, "SE_FIX");

    protected override void Back() => Answer(CallBackType.None);
    protected override void Close() => Back();
}
