using static Veylorn.PanelPageEffect;
using MenuType = Veylorn.PanelScenarioBase.MenuType;

namespace Veylorn;

/// <summary>The stories in the book: one page for each kind, made when it is first opened.</summary>
public sealed partial class PanelScenario : Component
{
    public enum ScenarioType
    {
        MainStory, TrajectoryStory, PastStory, GrandSagaStory, SecretStory, MiraEpisodeStory, UniverseStory, DuelGateStory, SideStory, Veylorn,
        MopUp, NewRaid, Campaign, Character, Event, Collaboration, CollaboStory, Free, Free_Quest, Max,
    }

    [Ui] SceneObject _nullScenariosPanels, _nullEventPlayer, _nullCharaInfoPanel, _nullClearEffect, _nullLeftCategory;
    [Ui] Label _titleTxt;
    [Ui] Sprite _centerIcon;

    readonly PanelScenarioBase?[] _scenarioPanels = new PanelScenarioBase?[(int)ScenarioType.Max];
    ScenarioType _type = ScenarioType.Max;
    SeqOption _seqOption;
    string? _defaultIconName;
    bool _showCategory, _showsCharacterGrid;

    public PanelBook Book { get; private set; }

    /// <summary>A leaf turns, a drama plays or a clear is shown.</summary>
    public bool IsEffectPlaying { get; private set; }

    public bool IsOpenOthers =>
        _panelCharaInfo && (_panelCharaInfo.IsShow() || _panelCharaInfo.IsDramaPlaying()) || _dramaPanel?.IsActive() == true || Pages.Any(page => page.IsShowOthers());

    IEnumerable<PanelScenarioBase> Pages => _scenarioPanels.OfType<PanelScenarioBase>();
    PanelScenarioBase Page => _scenarioPanels[(int)_type]!;

    public void InitScenario(SeqOption host, PanelBook book, ScenarioType type)
    {
        _seqOption = host;
        (Book, _type) = (book, type);
        IsEffectPlaying = false;
        Object.Active = true;
        _defaultIconName ??= _centerIcon.SpriteName;
        SetScenarioPanel();
    }

    public MenuType GetMenuType() => Page.GetMenuType();
    public void Back() => Page.Back();

    /// <summary>The page shows its first list, so going back leaves the stories.</summary>
    public bool BackToOption() => _type == ScenarioType.MainStory && PanelMainStory._targetMainStory == 3
        ? GetMenuType() == MenuType.SelectHero
        : GetMenuType() == MenuType.SelectEpisode;

    public void HideLeftPages(bool hide)
    {
        Page.HideLeftPages(hide);
        if (hide)
            Page.HideScrollBar();
        _nullLeftCategory.Active = !hide && _showCategory;
    }

    public void ResetPanels()
    {
        foreach (var page in Pages)
            page.ResetPanel();
    }

    /// <summary>Turns a leaf. A page that changes its own list passes its own kind.</summary>
    public void ChangeScenario(ScenarioType type) => StartRoutine(Turn(type));

    /// <summary>Turns from the characters under their homes to their grid, or back.</summary>
    public void SwitchCharacterPage()
    {
        if (IsEffectPlaying)
            return;
        _showsCharacterGrid = !_showsCharacterGrid;
        StartRoutine(Turn(ScenarioType.Character, isReplaced: true));
    }

    /// <summary>The heading on the left, for the pages that bring none of their own.</summary>
    public void SetCategory(ScenarioType type, string title = "")
    {
        ReSetCenterIcon();
        _nullLeftCategory.Active = _showCategory = type is not (ScenarioType.MainStory or ScenarioType.SideStory or ScenarioType.CollaboStory
            or ScenarioType.Campaign or ScenarioType.Character or >= ScenarioType.Free_Quest);
        _titleTxt.Text = title == "" ? "任務" : title;
    }

    public void HideCategory() => _nullLeftCategory.Active = false;
    public void SetCenterIcon(string name) => _centerIcon.SpriteName = name;
    public void ReSetCenterIcon() => SetCenterIcon(_defaultIconName!);
    public void SetPageType(bool clear) => Book.SetPageType(clear ? PanelBook.BookPageType.White : PanelBook.BookPageType.Dark);

    public void ExitSequence()
    {
        ResetPanels();
        SequenceManager.ChangeSequence("Map");
    }

    string TemplateOf(ScenarioType type) => "2D/Prefab/" + type switch
    {
        ScenarioType.Character => _showsCharacterGrid ? "Scenario/PanelCharacter" : "Option/Ver3/PanelArcanaList",
        ScenarioType.Event or ScenarioType.Collaboration => $"Option/Ver3/Panel{type}Quest",
        ScenarioType.Free or ScenarioType.Free_Quest => "Option/Ver3/PanelFreeQuest",
        _ => $"Option/Ver3/Panel{type}",
    };

    void SetScenarioPanel()
    {
        _nullScenariosPanels.Active = true;
        foreach (var other in Pages.Where(page => page != Page && page.Object.Active))
            other.Dismiss();
        if (_scenarioPanels[(int)_type] is null)
        {
            _scenarioPanels[(int)_type] = Resources.Instantiate<PanelScenarioBase>(TemplateOf(_type), _nullScenariosPanels);
            Page.PageType = _type == ScenarioType.Free_Quest ? ScenarioType.Free : _type;
            Page.Initialize(this);
        }
        Page.BringIn();
    }

    /// <summary>Going deeper turns the right leaf, going back the left.</summary>
    PageSide GetFlipPageSide() => GetMenuType() switch
    {
        MenuType.SelectQuest => PageSide.RightSide,
        MenuType.SelectHero when Page.LastMenuType != MenuType.SelectEpisode => PageSide.RightSide,
        MenuType.SelectEpisode when _type == ScenarioType.MainStory && Page.LastMenuType != MenuType.SelectQuest => PageSide.RightSide,
        _ => PageSide.LeftSide,
    };

    /// <param name="isReplaced">The page that stands is made anew.</param>
    IEnumerator Turn(ScenarioType type, bool isReplaced = false)
    {
        SetBusy(true);
        yield return Book.TurnLeaf(GetFlipPageSide());
        if (isReplaced)
        {
            Page.Object.Destroy();
            _scenarioPanels[(int)_type] = null;
            SetScenarioPanel();
        }
        else if (type == _type)
            Page.SetScenarioPage();
        else
        {
            Page.Dismiss();
            _type = type;
            SetScenarioPanel();
        }
        yield return Book.Reveal();
        SetBusy(false);
    }

    void SetBusy(bool busy)
    {
        IsEffectPlaying = busy;
        _seqOption.EnableBackButton(!busy);
    }
}
