/*
 * Lists a place's quests as icons in a small scrolling panel. InitDigest fills it and must run
 * before BringIn, which shows it and lays the icons out; Dismiss only hides it, so the icons can
 * be used again for the next place. Each icon waits for its own picture, while InitDigest requests
 * them all at once.
 */
namespace Veylorn;

/// <summary>A glance at the quests of a place that the player hasn't reached yet.</summary>
public sealed class PanelQuestDigest : Component
{
    const int Room = 5, Cell = 116, Rim = 60, Narrowest = 340;

    [Ui] SceneObject _nullPanel, _noQuestText;
    [Ui] Widget _frame, _shelf;
    [Ui] Label _placeName;
    [Ui] ScrollView _dragPanel;
    [Ui] Grid _listGrid;

    readonly List<QuestDigestItem> _questIcons = [];

    public static PanelQuestDigest? Create(SceneObject parent)
    {
        var panel = Resources.Instantiate<PanelQuestDigest>("2D/Prefab/Map/Panel_QuestDigest", parent);
        panel?.Object.Name = "Panel_QuestDigest";
        return panel;
    }

    public bool IsPanelIn() => _nullPanel.Active;
    public void Dismiss() => _nullPanel.Active = false;
    public void DestroyItems() => Trim(0);

    public void InitDigest(MapTextureManager texManager, daPlaceInfo placeInfo)
    {
        var quests = placeInfo.getQuests() ?? [];
        (_placeName.Text, _noQuestText.Active) = (placeInfo.name, quests.Length == 0);
        Trim(quests.Length);
        // Five icons fit before the list has to scroll. Two quests give a shelf of 232 and a frame
        // of 340, as 292 is too narrow; seven give 580 and 640.
        _shelf.Width = Cell * Math.Clamp(quests.Length, 1, Room);
        _frame.Width = Math.Max(_shelf.Width + Rim, Narrowest);
        foreach (var (i, quest) in quests.Index())
        {
            if (i == _questIcons.Count)
                _questIcons.Add(Resources.Instantiate<QuestDigestItem>("2D/Prefab/Map/QuestIcon", _listGrid.Object)!);
            var (episode, story, isCollabo) = ChapterOf(quest);
            // The fixed digits make the order of names that of group, then of position in the
            // list.
            _questIcons[i].Object.Name = $"{GroupOf(quest):D2}_QuestIcon_{i:D4}";
            _questIcons[i].Initialize(texManager, quest.GetIconName(texManager), !quest.IsOfStranger(), episode, story, isCollabo);
        }
        if (quests.Length > 0)
            texManager.CreateIconTextures(null, quests.Select(quest => quest.GetIconName(texManager)));
    }

    public void BringIn()
    {
        _nullPanel.Active = true;
        _listGrid.Reposition();
        _dragPanel.StopSpring();
        _dragPanel.ResetPosition();
    }

    public void Close()
    {
        Sfx.Play("SE_CANCEL");
        Dismiss();
    }

    void Trim(int count)
    {
        while (_questIcons.Count > count)
        {
            _questIcons[^1].DestroyItem();
            _questIcons.RemoveAt(_questIcons.Count - 1);
        }
    }

    /// <summary>
    /// The first match wins, so a Chara quest that is not a stranger's stays in group 3 even if it
    /// is an event story.
    /// </summary>
    static int GroupOf(QuestDigest quest) => quest.type switch
    {
        QuestType.Chara when !quest.IsOfStranger() => 3,
        _ when quest.IsEventStory() => 4,
        QuestType.Other => 5,
        QuestType.Universe or QuestType.XwrUniverse => 8,
        _ => quest.ListRank(),
    };

    /// <summary>
    /// A pair of -1 means no chapter label, as for a main quest with a qversion above 3 or a quest
    /// without a description. A side story's id of 512 gives episode 13.
    /// </summary>
    static (int Episode, int Story, bool IsCollabo) ChapterOf(QuestDigest quest) => (quest.type, DataManager.episode.getEpisodeDesc(quest.quest_id)) switch
    {
        (QuestType.Main, { } at) when quest.qversion <= 3 => (at.index + 1, at.step + 1, false),
        (QuestType.Side, { } at) => (at.id % 100 + 1, at.step + 1, DataManager.episode.getSideStoryEpisodeInfo(quest.quest_id)?.collabo == true),
        (QuestType.Campaign, { } at) => (at.id, at.step + 1, false),
        _ => (-1, -1, false),
    };
}
