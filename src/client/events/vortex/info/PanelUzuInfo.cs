/*
 * Fills the vortex panel with title, home, boss picture, next reward, challenge keys and soul
 * gauge. Initialize builds the last three from prefabs and asks the texture manager for the
 * picture, which OnFrame then polls for. BringIn and OnFrame share _isLoadingTex to settle which
 * of them starts the boss's cut-in. The schedule and help taps meet in OpenWeb, which keeps one
 * dialog at a time.
 */
namespace Veylorn;

/// <summary>A vortex's name and boss, and how far the player has come with it.</summary>
public sealed class PanelUzuInfo : Component
{
    const string InfoBringInAnimationName = "Uzu_Info_BringIn", CharaCutInAnimationName = "UzuChara_CutIn";

    [Ui] Label _titleLabel, _homeLabel;
    [Ui] SceneObject _nullReward, _nullChallengeNum, _nullGauge, _nullProgressDetail;
    [Ui] ClipPlayer _infoAnimation, _charaAnimation;
    [Ui] Picture _charaTexture;

    PanelUzuInfoReward? _reward;
    PanelWebDialog? _webDialog;
    MapTextureManager? _mapTexManager;
    UzuMasterData _uzuMaster;
    /// <summary>
    /// Goes up in Initialize for a boss_id of 1 or more and down once the picture is set; with
    /// boss_id 0 nothing is requested and BringIn starts the cut-in itself.
    /// </summary>
    bool _isLoadingTex;

    public bool IsOpenWindow => _reward is { IsOpenProgressWindow: true } || _webDialog;

    public void Initialize(CardResourceManager resourceManager, MapTextureManager? mapTexManager, UzuMasterData uzuMaster, UzuUserData uzuUser, int homeId)
    {
        (_mapTexManager, _uzuMaster, _isLoadingTex) = (mapTexManager, uzuMaster, uzuMaster.boss_id >= 1);
        if (_isLoadingTex)
            mapTexManager?.LoadUzuCharacterTex(CharacterFactory.GetCharaTextureNameWhole(uzuMaster.boss_id));
        (_titleLabel.Text, _homeLabel.Text) = (StringUtil.GetVerticalString(uzuMaster.name)!, "所屬：" + (DataManager.home.find(homeId)?.name ?? "-"));
        _reward = Resources.Instantiate<PanelUzuInfoReward>("2D/Prefab/Uzu/Panel_UzuInfoReward", _nullReward)!;
        _reward.Initialize(_nullProgressDetail, resourceManager, uzuMaster, uzuUser, null);
        var scheduleId = DataManager.Uzu.NowUzuScheduleId;
        // Must come before the count is read below, because a new schedule overwrites the player's
        // keys and their update time.
        UzuChallengeNum.RefillFor(scheduleId, uzuMaster.GetMasterScheduleStartDate(scheduleId));
        UzuChallengeNum.Create(_nullChallengeNum).Initialize(DataManager.user.player?.challengeKeyNow ?? 0, DataManager.Uzu.ChallengeNumMax, uzuMaster.GetMasterSchedule(scheduleId));
        UzuGauge.Create(_nullGauge).Initialize(resourceManager, uzuMaster, uzuUser);
    }

    public void BringIn()
    {
        _infoAnimation.Restart(InfoBringInAnimationName);
        // While the picture is still loading, OnFrame starts this clip instead, so that the boss
        // doesn't cut in without it.
        if (!_isLoadingTex)
            _charaAnimation.Restart(CharaCutInAnimationName);
    }

    protected override void OnEnable() => BringIn();

    protected override void OnFrame()
    {
        if (!_isLoadingTex || _mapTexManager?.GetUzuCharacterTex() is not { } picture)
            return;
        (_charaTexture.Texture, _isLoadingTex) = (picture, false);
        _charaAnimation.Restart(CharaCutInAnimationName);
    }

    void OnTapSchedule() => OpenWeb(DataAccessor.getWebURL($"{daUzu.WebURLSchedule}?boss_id={_uzuMaster.boss_id}"));
    void OnTapHelp() => OpenWeb(DataAccessor.getWebURL2(daUzu.WebURLOnlyHowToUse));

    void OpenWeb(string url)
    {
        Sfx.Play("SE_TOUCH");
        // A live dialog counts as true, so a second tap makes the sound but opens nothing.
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, daUzu.WebURLScheduleTitle, url, DataManager.session.setNewsShown, false);
    }
}
