/*
 * Shows the vignette of the fourth home and exchanges it behind a cloud. A flick clears the
 * panel's ready flag and creates the cloud, which calls UpdateData once it hides everything; the
 * panel sets ready again when its background is in place, and OnFrame then lets the cloud go. A
 * tap on the character plays a motion, while a tap on the text is sorted by category in
 * OnTouchText and, for the remaining categories, by link in Follow.
 */
using static Veylorn.VignetteData;

namespace Veylorn;

/// <summary>The character of the fourth home: a flick brings another, and what they say is a link.</summary>
public sealed class V4VignetteManager : Component
{
    const int CasinoArea = 31, CasinoPlace = 14;

    [Ui] SceneObject _nullVignetteCharaText, _nullVignetteChange;
    [Ui] Flick _flickCollider;

    PanelVignette? _panelVignette;
    PanelVignetteChange? _vignetteChange;

    static V4MapCommonContents Contents => V4MapManager.Instance!.V4CommonContents;

    public void Initialize(SceneObject root3D)
    {
        _panelVignette = Resources.Instantiate<PanelVignette>(PanelVignette.TemplatePath, root3D)!;
        _panelVignette.Initialize(Object, _nullVignetteCharaText, false);
        // The panel is told not to choose for itself, because only UpdateData with isV4 skips the
        // story and kikanhen categories.
        _panelVignette.UpdateData(1, true);
        _flickCollider.Flicked += FlickList;
    }

    protected override void OnDestroy()
    {
        // The panel hangs under root3D and not under this object, so it has to be destroyed here.
        if (_panelVignette)
            _panelVignette.Object.Destroy();
    }

    void FlickList(int direction)
    {
        // One flick at a time: the cloud must be gone, and there must be at least two vignettes. A
        // missing list compares as false.
        if (!_vignetteChange && DataManager.vignette.masterData?.GetVignetteDataList()?.Length > 1)
            ShowNextVignette(direction);
    }

    void ShowNextVignette(int direction)
    {
        if (!_panelVignette || !_panelVignette.ready)
            return;
        var panel = _panelVignette;
        // Cleared before the cloud appears, because UpdateData runs only once it is idle. Were it
        // still true, OnFrame could finish the cloud while the new background was loading.
        panel.ready = false;
        Sfx.Play("SE_VIGNETTE_CHANGE");
        ChangeVignette(panel, direction);
    }

    void ChangeVignette(PanelVignette panel, int direction)
    {
        _vignetteChange = Resources.Instantiate<PanelVignetteChange>(PanelVignetteChange.TemplatePath, _nullVignetteChange)!;
        _vignetteChange.StartTransition(() => panel.UpdateData(direction, true));
    }

    protected override void OnFrame()
    {
        if (!_vignetteChange || !_vignetteChange.IsIdle() || !_panelVignette!.ready)
            return;
        _vignetteChange.Finish();
        _vignetteChange = null;
    }

    void OnTouchVignette() => _panelVignette?.OnTouchVignette();

    void OnTouchText(VignetteData data)
    {
        // Under the cloud the text may belong to a vignette that is being replaced.
        if (_vignetteChange)
            return;
        Sfx.Play("SE_VIGNETTE_LINK");
        // Cases with a condition stand before the plain case of their category: a raid with the
        // link "quarn:GoSPQuest" goes to the event area, any other raid to the raid itself.
        switch (data.v_category)
        {
            case Category.Invalid or Category.story or Category.favorite: break;
            case Category.totalwar: SequenceManager.ChangeSequence(SequenceManager.ChangePattern.TotalWar); break;
            case Category.raid when data.link == "quarn:GoSPQuest": MapCommonUtil.JumpToEventArea(); break;
            case Category.raid: MapCommonUtil.JumpToRaid(); break;
            case Category.new_raid: MapCommonUtil.JumpToNewRaid(); break;
            case Category.cover or Category.mopup: daCover.GoCoverArea(-1); break;
            case Category.explorer: SequenceManager.ChangeSequence("SearchMaterial", TransitionType.FadeWait); break;
            case Category.speedrun when UtilSpeedrun.IsOpenSpeedrunTown(): UtilSpeedrun.GoSpeedrunTown(); break;
            case Category.speedrun: SequenceManager.SetErrorWindow(null, "活動結束", "OK"); break;
            default: Follow(data); break;
        }
    }

    void Follow(VignetteData data)
    {
        if (data.link == "quarn:GoSPQuest")
            MapCommonUtil.JumpToEventArea();
        else if (data.link == "quarn:GoCasino")
            Visit(SequenceManager.IsFirstVer3(), () => SequenceManager.GoToPlace(CasinoArea, CasinoPlace));
        else
            Visit(data.link.EndsWith("Area", StringComparison.Ordinal) && SequenceManager.IsGoFirstVer3Area(data.param?.area_id ?? 0), () => VignetteLinks.Follow(data, Object));
    }

    /// <summary>
    /// On a first visit the journey is handed to the info window as its callback; otherwise it
    /// starts at once.
    /// </summary>
    static void Visit(bool isFirstOnThirdMap, Action go)
    {
        if (isFirstOnThirdMap)
            Contents.ShowFirstVer3Info(go);
        else
            go();
    }
}
