namespace Veylorn;

/// <summary>The page of one kind of story in the book.</summary>
public abstract class PanelScenarioBase : Component
{
    public enum MenuType { SelectEpisode, SelectQuest, SelectHero, Max }

    [Ui(Optional = true)] protected SceneObject? _nullLeftPages;

    protected PanelScenario _panelScenario;
    protected MenuType _type;

    /// <summary>The kind that it was made for; some pages serve several.</summary>
    public PanelScenario.ScenarioType PageType { get; set; }

    /// <summary>Tells the book which way to turn the leaf.</summary>
    public MenuType LastMenuType { get; protected set; }

    public virtual void Initialize(PanelScenario viewer) => _panelScenario = viewer;

    public virtual void BringIn()
    {
        Object.Active = true;
        SetScenarioPage();
    }

    public virtual void Dismiss()
    {
        ResetPanel();
        Object.Active = false;
    }

    /// <summary>Fills the page from its own state.</summary>
    public virtual void SetScenarioPage() { }

    public virtual bool Back()
    {
        Dismiss();
        return true;
    }

    public virtual void HideLeftPages(bool hide) => _nullLeftPages?.Active = !hide;
    public virtual void HideScrollBar() { }
    public virtual void SelectMenu(SceneObject cell) { }
    public virtual void ResetPanel() { }

    /// <summary>The row of the quest that was just cleared turns gold.</summary>
    public virtual void SetCurrentEffect() { }

    /// <returns>False if no quest follows: the story is complete.</returns>
    public virtual bool SetNextEffect() => true;

    public virtual bool IsEffectDone() => true;
    public virtual MenuType GetMenuType() => _type;

    /// <summary>A window of the page is open and has the back key.</summary>
    public virtual bool IsShowOthers() => false;

    /// <summary>A quest on a road lies in no town, and goes by its area.</summary>
    protected static string GetPlaceName(QuestDigest quest) =>
        (DataManager.map.getAreaInfo(quest.area_id) is { } area && !area.isExistPlace(quest.place_id) ? area.name : "") + DataManager.map.GetPlaceName(quest);

    protected static bool CanGoTo(QuestDigest quest) => DataManager.map.getAreaInfo(quest.area_id) is { } area && !area.isCapped()
        && area.getPlace(quest.place_id) is { enable: true } && DataManager.quest.isPlayable(quest);

    protected void GoTo(QuestDigest? quest)
    {
        if (quest is null)
            return;
        Sfx.Play("SE_FIX");
        SequenceManager.GoToPlace(quest.area_id, quest.place_id);
        _panelScenario.ExitSequence();
    }
}
