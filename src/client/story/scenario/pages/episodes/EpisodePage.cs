using static Veylorn.StoryMenuItem;

namespace Veylorn;

/// <summary>A page that lists episodes, then the quests of one, and shows how a cleared quest opens the next.</summary>
public abstract class EpisodePage : PanelScenarioBase
{
    [Ui] protected StoryMenuList _list;

    protected int _targetEpisodeIdx = -1, _targetQuestIdx = -1;
    protected float _lastEpisodeScrollVal;

    /// <summary>The quest that is marked; -1 for none. It outlives the scene.</summary>
    protected abstract int TargetQuestID { get; set; }
    protected abstract EpisodeInfo? Episode { get; }
    protected abstract PanelScenario.ScenarioType Category { get; }

    public override void HideScrollBar() => _list.HideScrollBar();

    public override void ResetPanel() => (_type, TargetQuestID, _targetEpisodeIdx) = (MenuType.SelectEpisode, -1, -1);

    public override void SetCurrentEffect() => Marked(_targetQuestIdx, "SetCurrentEffect(): idx")?.SetEffect(0.05f, MenuState.Active);

    public override bool IsEffectDone() => Marked(_targetQuestIdx, "IsEffectDone(): _targetQuestIdx")?.IsEffectEnd() ?? true;

    public override bool SetNextEffect()
    {
        if (DataManager.episode.isLastEpisode(TargetQuestID))
        {
            _targetQuestIdx = -1;
            _list.ScrollTo(0);
            return false;
        }
        var next = _targetQuestIdx + 1;
        if (Episode is not { } episode || Marked(next, "SetNextEffect(): idx") is not { } row)
            return true;
        _targetQuestIdx = next;
        row.SetEffect();
        row.SetMenuState(MenuState.Current, ButtonActiveState.ActiveOnly);
        if (Category != PanelScenario.ScenarioType.Campaign)
            row.SetTitle($"第{next + 1}話\n{episode.title?.ElementAtOrDefault(next)}");
        OnMarked(row);
        return true;
    }

    protected virtual void OnMarked(StoryMenuItem row) { }

    protected void OpenEpisode(StoryMenuItem row)
    {
        Sfx.Play("SE_TOUCH");
        (_targetEpisodeIdx, TargetQuestID, _type, _lastEpisodeScrollVal) = (row.GetIndex(), -1, MenuType.SelectQuest, _list.ScrollValue);
        _panelScenario.ChangeScenario(Category);
    }

    /// <summary>Shows the rows; with a marked quest as they were before it was cleared.</summary>
    protected void FinishQuestList()
    {
        _list.Finish();
        if (_list[_targetQuestIdx] is not { } marked)
            return;
        _list.SetFocus(_targetQuestIdx);
        marked.SetMenuState(MenuState.Current, ButtonActiveState.ActiveOnly);
        foreach (var row in _list.Items)
            row.SetDramaIcon(false);
        OnMarked(marked);
    }

    protected static MenuState StateAt(int index, int current) => index < current ? MenuState.Active : index == current ? MenuState.Current : MenuState.Disable;

    /// <summary>A quest outside every episode has no row, and that is no fault.</summary>
    StoryMenuItem? Marked(int index, string asker)
    {
        if (_type != MenuType.SelectQuest)
            return null;
        DebugUtils.Assert(_list[index] is not null, $"{GetType().Name}.{asker} = {index}");
        return _list[index];
    }
}
