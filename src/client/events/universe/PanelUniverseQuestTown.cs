/*
 * Shows the quests of one area with title, icons, help button and rate display. Initialize stores
 * the shared parts and must run before CreatePlace, which fills the view and can be called again
 * for another mode. A tap on a quest goes to the owner at once; a tap on its info opens a detail
 * window, which can lead to the same message.
 */
using static Veylorn.UniverseQuestData;

namespace Veylorn;

/// <summary>The list of the anomalies under its title. Its owner hears "CallSelectQuest".</summary>
public sealed class PanelUniverseQuestTown : Component
{
    enum QuestEnable { Enable, Disable }

    /// <summary>By <see cref="QuestEnable"/>.</summary>
    [Ui] SceneObject[] _nullSwitch;
    [Ui] Label _areaTitle;
    [Ui] Sprite _areaTitleBase;
    [Ui] PanelQuestList _panelQuestList;
    [Ui] UniverseQuestHowToPlayButton _howToPlayButton;
    [Ui] XwrUniverseRate _xwrUniverseRate;

    SceneObject _owner, _nullCommonDialog;
    CardResourceManager _resourceManager;
    MapTextureManager _mapTexManager;
    PanelQuestDetailWindow? _questDetailWindow;
    PanelWebDialog? _webDialog;

    public bool IsDispWindow => _questDetailWindow || _webDialog;

    public void Initialize(SceneObject owner, CardResourceManager resourceManager, SceneObject nullCommon)
    {
        (_owner, _resourceManager, _nullCommonDialog, _mapTexManager) = (owner, resourceManager, nullCommon, MapTextureManager.Find()!);
        _howToPlayButton.Initialize(CallHowToPlay);
        _xwrUniverseRate.Initialize();
    }

    public void CreatePlace(IReadOnlyList<QuestDigest>? digests, AreaMode areaMode)
    {
        // Null leaves the view as it was, whereas an empty list switches to the part for no
        // quests.
        if (digests is null)
            return;
        SetSwitchQuestExist(digests.Count > 0 ? QuestEnable.Enable : QuestEnable.Disable);
        // Comes before the list is built, since this unloads resources and then requests the icons
        // the new list needs.
        RequestIcons(digests);
        SetTitle(areaMode);
        _panelQuestList.InitializeUniverseArea(Object, digests, _mapTexManager, _resourceManager, areaMode, _mapTexManager.GetDummyIconTex());
        _panelQuestList.SetCondition(0, PanelNormalTown.RefineType.All, PanelNormalTown.AllHeroes);
        _howToPlayButton.SetAreaMode(areaMode);
        // The rate belongs to the ordinary area, and its values are read after it has been made
        // active.
        _xwrUniverseRate.Object.Active = areaMode == AreaMode.Universe;
        if (_xwrUniverseRate.Object.Active)
            _xwrUniverseRate.SetParameters();
    }

    public void SetScroll(QuestDigest quest) => _panelQuestList.SetScroll(quest);
    public void SetArrowActive(QuestDigest quest, bool active) => _panelQuestList.SetArrowActive(quest, active);
    public void PlayQuestClearEffect(QuestDigest quest) => _panelQuestList.PlayArrowEffect(quest);

    void SetSwitchQuestExist(QuestEnable shown)
    {
        // A part's place in the array must match the enum's value: Enable shows part 0 and hides
        // part 1.
        foreach (var (i, part) in _nullSwitch.Index())
            part.Active = i == (int)shown;
    }

    void RequestIcons(IReadOnlyList<QuestDigest> digests)
    {
        _resourceManager.UnloadResouces(0, force: true);
        // Two names per quest go into one request, and OfType drops those that are null.
        _mapTexManager.CreateIconTextures(null, digests.SelectMany(quest => new[] { quest.GetIconName(_mapTexManager), quest.GetHeaderIconName() }).OfType<string>());
    }

    /// <summary>
    /// A mode other than Universe gets the title and colours of the special area.
    /// </summary>
    void SetTitle(AreaMode areaMode) => (_areaTitle.Text, _areaTitle.EffectColor, _areaTitleBase.Color) = areaMode == AreaMode.Universe
        ? (UniverseQuestName, Color.Parse("FF8400"), Color.Parse("FFC000"))
        : (XwrUniverseQuestName, Color.Parse("BC0C28"), Color.Parse("B6001E"));

    /// <summary>
    /// The owner's object must have a method of this name, as PanelUniverseQuestArea does.
    /// </summary>
    void OnTouchQuest(QuestDigest questDigest) => _owner.Send("CallSelectQuest", questDigest, required: true);
    void OnTouchInfo(QuestDigest questDigest) => CreateQuestDetail(questDigest);

    void CreateQuestDetail(QuestDigest questDigest)
    {
        // One detail window at a time; a further tap is ignored until it has closed.
        if (_questDetailWindow)
            return;
        var window = PanelQuestDetailWindow.Create(_nullCommonDialog);
        _questDetailWindow = window;
        if (!window)
            return;
        window.Initialize(Object, _resourceManager, _mapTexManager.GetDummyIconTex());
        window.BringIn(questDigest, PanelQuestDetailWindow.ButtonType.Town, goes =>
        {
            // The window is dismissed and forgotten before the quest is sent on, so the owner's
            // IsDispWindow doesn't count it while the next step opens.
            window.Dismiss(true);
            _questDetailWindow = null;
            if (goes)
                OnTouchQuest(questDigest);
        });
    }

    void CallHowToPlay()
    {
        // The help page is opened again once the earlier one is gone.
        if (!_webDialog)
            _webDialog = this.OpenHelp("help/about_kaleidoscope_area.html");
    }
}
