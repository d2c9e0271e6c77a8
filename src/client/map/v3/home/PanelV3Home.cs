/*
 * Builds the home and lets flicks turn a ring of places: place 0 is the hero's gauge, when there
 * is one, and the vignettes follow from 1. Initialize decides from the saved OpenState which comes
 * first. Flick, ShowHeroSystem and IntroduceHeroSystem swap the picture through Change, which
 * hides the swap under a cover and holds _isChanging. ShowHeroSystemOpenEffect is the other way
 * in: it plays the opening, brings the gauge in, raises it, and then either leaves for the hero's
 * story or opens the quest window.
 */
using static Veylorn.PanelHeroSystem;

namespace Veylorn;

/// <summary>The home of the third map: the world with its areas, and beside it a ring of vignettes, among which the hero's gauge takes a place once it is open.</summary>
public sealed partial class PanelV3Home : Component
{
    const string Folder = "2D/Prefab/Map/Ver3/Home/";
    const int HeroPlace = 0;
    const float MusicFade = 0.3f, FirstShowSeconds = 1;

    [Ui] SceneObject _nullBanner, _nullVignetteCharaText, _nullVignetteChange, _nullHeroSystem, _nullVipLoginBonus, _nullJumpV4Effect;
    [Ui] PanelV3WorldIcons _panelV3WorldIcons;
    [Ui] Flick _flickCollider;

    PanelV3Map _panelV3Map;
    PanelV3WorldMap? _panelV3WorldMap;
    PanelWorldCloud? _panelWorldCloud;
    PanelVignette? _panelVignette;
    PanelHeroSystem? _panelHeroSystem;
    int _curVignetteIdx, _maxVignetteNum;
    bool _isChanging;

    public bool IsReady => _panelV3WorldMap?.IsReady() == true;

    /// <summary>
    /// Missing master data counts as no vignettes.
    /// </summary>
    static int VignetteNum => DataManager.vignette.masterData?.GetVignetteDataList()?.Length ?? 0;

    public bool IsWindowOpen() => _panelHeroSystem?.IsInfoWindowActive() == true;

    public void Initialize(PanelV3Map owner, EventBannerManager? bannerManager, SceneObject root3D, SceneObject backGroundLayer)
    {
        (_panelV3Map, _maxVignetteNum) = (owner, VignetteNum);
        // Whoever has closed the game between the opening's effect and the gauge finds the gauge here.
        if (OpenState == HeroSystemOpenState.PlayingEffect)
            OpenState = HeroSystemOpenState.Open;
        // Read after the step above, so a player who stopped in PlayingEffect gets the gauge too,
        // provided that the quests call it open.
        var showsHero = OpenState == HeroSystemOpenState.Open && DataManager.quest.IsHeroSystemOpen();
        PanelV3Banner.Create(_nullBanner)?.Initialize(Object, bannerManager);
        _panelV3WorldIcons.Initialize(Object);
        (_panelV3WorldMap = Resources.Instantiate<PanelV3WorldMap>(Folder + "Panel_V3WorldMap", backGroundLayer))?.RequestAssetBundle();
        _panelWorldCloud = Resources.Instantiate<PanelWorldCloud>(Folder + "Panel_WorldCloud", backGroundLayer);
        _panelVignette = Resources.Instantiate<PanelVignette>(PanelVignette.TemplatePath, root3D);
        _panelVignette?.Initialize(Object, _nullVignetteCharaText, set: !showsHero);
        _curVignetteIdx = showsHero ? HeroPlace : 1;
        if (showsHero)
            CreateHeroSystem().Show(true);
        HomeVipLoginBonusInfo.Create(_nullVipLoginBonus)?.Initialize();
        _nullJumpV4Effect.Active = MapCommonUtil.ShowJumpToV4ButtonEffect();
        _flickCollider.Flicked += Flick;
    }

    /// <param name="callback">Hears true if it all ends in the hero's own story, and false if the notices may go on.</param>
    public void ShowHeroSystemOpenEffect(Action<bool> callback)
    {
        // The music stays down through the effect; the ways that remain on the home fade it in
        // again.
        SoundManager.GetBgmPlayer().FadeOut(MusicFade, stop: false);
        CreateHeroSystem().StartSystemOpenEffect(wasShown =>
        {
            if (wasShown)
                StartRoutine(IntroduceHeroSystem(callback));
            else
            {
                SoundManager.GetBgmPlayer().FadeIn(MusicFade);
                callback(false);
            }
        });
    }

    protected override void OnDestroy()
    {
        // These hang under the 3D root and the background layer, not under the home, and so
        // wouldn't go with it.
        foreach (var outside in new Component?[] { _panelVignette, _panelV3WorldMap, _panelWorldCloud })
            outside?.Object.Destroy();
    }

    protected override void OnFrame()
    {
        // Waits for Change to end, because the condition it waits on still reads _panelHeroSystem,
        // which GiveUpHeroSystem sets to null.
        if (_panelHeroSystem is { HasFailed: true } && !_isChanging)
            GiveUpHeroSystem();
    }

    PanelHeroSystem CreateHeroSystem() => _panelHeroSystem ??= Resources.Instantiate<PanelHeroSystem>(PanelHeroSystem.Folder + "Panel_HeroSystem", _nullHeroSystem)!;

    /// <summary>Without the player's progress there is no gauge to show.</summary>
    void GiveUpHeroSystem()
    {
        _panelHeroSystem?.Object.Destroy();
        (_panelHeroSystem, _curVignetteIdx) = (null, 1);
        if (VignetteNum > 0)
            _panelVignette?.UpdateData(1, isV4: false);
    }

    void Flick(int direction)
    {
        // One vignette alone can't be flicked, but one vignette and the gauge make two places.
        if (_isChanging || VignetteNum + (_panelHeroSystem ? 1 : 0) <= 1)
            return;
        // The added ring size keeps the sum from going below 0. With 3 vignettes there are 4
        // places: from 0, a direction of -1 gives (0 - 1 + 4) % 4 = 3, and from 3, a direction of
        // 1 gives 8 % 4 = 0, the gauge.
        if (_panelHeroSystem)
            _curVignetteIdx = (_curVignetteIdx + direction + _maxVignetteNum + 1) % (_maxVignetteNum + 1);
        StartRoutine(_panelHeroSystem && _curVignetteIdx == HeroPlace ? ShowHeroSystem() : Change(() =>
        {
            _panelHeroSystem?.Show(false);
            _panelVignette?.UpdateData(direction, isV4: false);
        }, () => _panelVignette is not { ready: false }));
    }

    /// <summary>
    /// A failed gauge ends the wait as well, or the cover would never lift.
    /// </summary>
    IEnumerator ShowHeroSystem() => Change(() =>
    {
        _panelVignette?.DestroyCurVinette();
        ResetWorldCloud();
        // Moving on to Open here keeps the first-time clip to a single showing.
        var isFirst = OpenState == HeroSystemOpenState.PlayingEffect;
        if (isFirst)
            OpenState = HeroSystemOpenState.Open;
        _panelHeroSystem!.Show(true, isFirst);
    }, () => _panelHeroSystem!.IsActive() || _panelHeroSystem.HasFailed);

    IEnumerator Change(Action swap, Func<bool> isShown)
    {
        _isChanging = true;
        Sfx.Play("SE_VIGNETTE_CHANGE");
        var cover = Resources.Instantiate<PanelVignetteChange>(PanelVignetteChange.TemplatePath, _nullVignetteChange)!;
        cover.StartTransition(null);
        // The swap waits until the cover has come to rest, so that it happens out of sight.
        yield return Wait.For(cover.IsIdle);
        swap();
        yield return Wait.For(isShown);
        cover.Finish();
        _isChanging = false;
    }

    IEnumerator IntroduceHeroSystem(Action<bool> finished)
    {
        // A flick's change may still be running, and two at once would share _isChanging.
        yield return Wait.For(() => !_isChanging);
        _curVignetteIdx = HeroPlace;
        yield return ShowHeroSystem();
        yield return Wait.Seconds(FirstShowSeconds);
        // OnFrame may have given the gauge up in the meantime, when the progress didn't come.
        if (_panelHeroSystem && DataManager.quest.GetClearedHeroSystemQuests() is { Count: > 0 } cleared)
        {
            var isFull = false;
            // Appear has already set the final count, so the gauge goes back to 0 before the
            // cleared memories are played in.
            _panelHeroSystem.SetGauge(0);
            yield return PanelHeroGaugeUp.Play(_nullHeroSystem, cleared, full => isFull = full);
            if (isFull)
            {
                finished(true);
                SequenceManager.ChangeSequence("HeroStoryOpen", TransitionType.FadeWait);
                yield break;
            }
            _panelHeroSystem.SetGauge(cleared.Count);
        }
        SoundManager.GetBgmPlayer().FadeIn(MusicFade);
        if (_panelHeroSystem)
            _panelHeroSystem.ShowQuestInfoWindow(() => finished(false));
        else
            finished(false);
    }

    void OnTouchVignette()
    {
        // While the gauge is on, a tap doesn't reach the vignettes.
        if (_panelHeroSystem?.IsActive() != true)
            _panelVignette?.OnTouchVignette();
    }

    void UpdateWorldCloud(Color[] colors) => _panelWorldCloud?.SetColor(colors);
    void ResetWorldCloud() => _panelWorldCloud?.SetColor(null);
}
