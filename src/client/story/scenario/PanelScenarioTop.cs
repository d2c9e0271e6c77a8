using static Veylorn.PanelScenario;

namespace Veylorn;

/// <summary>The book's table of contents: the kinds of story.</summary>
public sealed class PanelScenarioTop : Component
{
    public enum MenuType
    {
        MainStory_1, MainStory_2, MainStory_3, MainStory_4, TrajectoryStory, PastStory, GrandSagaStory, SecretStory, MiraEpisodeStory,
        UniverseStory, SideStory, Veylorn, MopUp, NewRaid, Campaign, Event, Collaboration, CollaboStory, Free, DuelGateStory, Max,
    }

    /// <summary>In the order of <see cref="MenuType"/>. A kind with a condition needs the player's progress to be loaded.</summary>
    static readonly (string Caption, ScenarioType Page, Func<bool>? IsOpen)[] Kinds =
    [
        ("第１部\n主線故事", ScenarioType.MainStory, null),
        ("第２部\n主線故事", ScenarioType.MainStory, () => DataManager.episode.IsV2MainScenarioReleased()),
        ("第３部\n主線故事", ScenarioType.MainStory, () => DataManager.quest.IsPlayVer3()),
        ("第４部\n主線故事", ScenarioType.MainStory, () => DataManager.quest.IsPlayVer4()),
        ("絆之軌跡", ScenarioType.TrajectoryStory, () => DataManager.booklist.IsTrajectoryStoryEpisodeReleased()),
        ("傳承篇", ScenarioType.PastStory, () => DataManager.booklist.IsPastStoryEpisodeReleased()),
        (daQuest.GrandSagaName, ScenarioType.GrandSagaStory, () => true),
        (daQuest.SecretQuestName, ScenarioType.SecretStory, null),
        (daQuest.MiraEpisodeName, ScenarioType.MiraEpisodeStory, () => DataManager.booklist.IsMiraEpisodeReleased()),
        (daQuest.UniverseQuestName, ScenarioType.UniverseStory, () => DataManager.booklist.IsUniverseQuestEpisodeReleased()),
        ("外傳", ScenarioType.SideStory, () => DataManager.episode.IsSideStoryReleased()),
        ("踏破型活動", ScenarioType.Veylorn, null),
        ("大狩獵戰活動", ScenarioType.MopUp, null),
        ("脅敵襲來活動", ScenarioType.NewRaid, null),
        ("連鎖故事", ScenarioType.Campaign, null),
        ("活動任務", ScenarioType.Event, null),
        ("合作任務", ScenarioType.Collaboration, null),
        ("合作外傳", ScenarioType.CollaboStory, null),
        ("自由任務", ScenarioType.Free, null),
        (daDuelGate.DuelGateName, ScenarioType.DuelGateStory, () => DataManager.booklist.IsDuelGateStoryReleased()),
    ];

    [Ui] Grid _grid;
    [Ui] ScrollView _scroll;

    readonly List<ScenarioMenuItem> _scenarioMenuList = [];
    SeqOption _host;

    public void Initialize(SeqOption host, bool isScenarioReady)
    {
        _host = host;
        if (_scenarioMenuList.Count == 0)
            CreateMenuList(isScenarioReady);
        if (DataManager.user.player?.CheckClientFlag((int)USER_FLAGS.READ_SCENARIO_GUIDE) == false && !FirstDesc.IsShowFirstDesc())
            FirstDesc.ShowFirstDesc(null, eFirstDescID.SCENARIO_GUIDE, Object.Parent!, resetPosition: true);
    }

    public bool IsMenuActive(MenuType type) => _scenarioMenuList.Exists(item => item.Type == type && item.IsMenuActive);

    public void SelectMenu(MenuType type)
    {
        if (!IsMenuActive(type))
            return;
        if (type <= MenuType.MainStory_4)
            PanelMainStory._targetMainStory = (int)type + 1;
        Sfx.Play("SE_TOUCH");
        _host.SelectScenario(Kinds[(int)type].Page);
    }

    void CreateMenuList(bool isScenarioReady)
    {
        foreach (var (index, kind) in Kinds.Index())
        {
            // Even a locked entry would give the secret away.
            if ((MenuType)index == MenuType.SecretStory && !DataManager.booklist.IsSecretStoryEpisodeReleased())
                continue;
            if ((MenuType)index == MenuType.DuelGateStory && !daDuelGate.IsShowDuelGateEntrance())
                continue;
            var item = Resources.Instantiate<ScenarioMenuItem>("2D/Prefab/Option/Ver3/ScenarioMenuItem", _grid.Object)!;
            item.Object.Name = $"ScenarioMenuItem_{index:D2}";
            item.Initialize((MenuType)index, kind.Caption, SelectMenu);
            item.SetMenuActive(kind.IsOpen is null || isScenarioReady && kind.IsOpen());
            _scenarioMenuList.Add(item);
        }
        _grid.Reposition();
        _scroll.ResetPosition();
    }
}
