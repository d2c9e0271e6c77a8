using System.Numerics;
using static Veylorn.VignetteData;

namespace Veylorn;

/// <summary>
/// The living picture on a home: somebody stands before a background, moves now and then, and says where to go. Its owner hears
/// "OnTouchText", and "UpdateWorldCloud" or "ResetWorldCloud".
/// </summary>
public sealed class PanelVignette : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Home/Panel_Vignette";
    const float MOTION_INTERVAL = 10;

    /// <summary>Twice as many as it has on a usual screen: of four pixels each, the outlines get smooth.</summary>
    const int PicturePixels = 680;

    /// <summary>By hero.</summary>
    static readonly (string Memo, int Bg)[] Stories =
    [
        ("新的冒險……出發囉！", 3), ("新冒險嗎！\n 一起出發囉！", 1), ("嗯嗯！\n 新冒險預感！", 11),
        ("好！下個舞台要開始囉ー！", 21), ("哇ー！好期待接下來的冒險ー！", 31), ("一個接一個……\n哈，剛好！", 41),
    ];

    [Ui] VignetteCharaModel _vignetteCharaModel;
    [Ui] CharaModelWithRenderTexture _stage;
    [Ui] SceneObject _view, _nullBG;
    [Ui] Picture _figure;

    VignetteMotions _motions = new();
    PanelVignetteCharText? _panelVignetteCharText;
    SePlayer.SEPoolCtrl? _currentVoice;
    SceneObject? _owner;
    float _counter = MOTION_INTERVAL;

    /// <summary>The background is in place.</summary>
    public bool ready { get; set; }

    /// <param name="textHolder">A node of the interface, around which the whole vignette is shown.</param>
    /// <param name="set">It chooses one at once.</param>
    public void Initialize(SceneObject owner, SceneObject textHolder, bool set)
    {
        (_owner, ready) = (owner, true);
        _view.SetParent(textHolder);
        _stage.InitData(PicturePixels, PicturePixels);
        _stage.FaceCharacter();
        _vignetteCharaModel.Object.SetParent(_stage.ModelTransform);
        _figure.Texture = _stage.GetRenderTexture();
        if (set)
            SetVignetteData(DataManager.vignette.masterData?.GetVignetteData(1));
    }

    /// <param name="isV4">The fourth map leaves out those of the third story.</param>
    public void UpdateData(int direction, bool isV4)
    {
        var master = DataManager.vignette.masterData;
        for (var left = master?.GetVignetteDataList()?.Length ?? 0; left > 0; left--)
            if (master!.GetVignetteData(direction) is { } data && !(isV4 && data.v_category is Category.story or Category.kikanhen))
            {
                SetVignetteData(data);
                return;
            }
        DebugUtils.LogError("UpdateData() vignette is null.");
        ready = true;
    }

    public void SetVignetteData(VignetteData? data)
    {
        DestroyCurVinette();
        if (data is null)
            return;
        var favorite = DataManager.user.player?.favorite ?? 0;
        if (data.v_category == Category.story && DataManager.quest.GetHasLastMainQuestHeroList() is { Length: > 0 } heroes)
        {
            data.hero = heroes[Rng.Range(0, heroes.Length)];
            (data.cid, (data.memo, data.bg)) = (daQuest.GetHeroCharaID(data.hero), Stories[data.hero]);
        }
        else if (data.v_category == Category.favorite)
            (data.cid, data.memo) = (favorite >= 1 ? favorite : daQuest.GetHeroCharaID((int)daQuest.HeroType.HOME_01), "");
        else if (data.v_category == Category.explorer)
            (data.cid, data.memo) = (DataManager.search.GetFinishedCharaId(), "探索結束！");

        _vignetteCharaModel.CreateCharaModel(data.cid, data.v_motionid);
        _vignetteCharaModel.Play(VignetteCharaModel.MOTION.home_idle);
        _motions = data.v_category == Category.favorite && favorite >= 1 ? VignetteMotions.OfFavorite(favorite) : new();
        if (data.memo.Length > 0)
            (_panelVignetteCharText = Resources.Instantiate<PanelVignetteCharText>("2D/Prefab/Map/Ver3/Home/Panel_VignetteCharText", _view))?.Initialize(Object, data);
        (_view.Active, _stage.Object.Active, ready) = (true, true, false);
        StartRoutine(ServedPicture.Place("Vignette", $"Vignet{data.bg:D4}", _nullBG, background =>
        {
            if (background?.Get<CommonColorList>() is { } clouds)
                _owner?.Send("UpdateWorldCloud", clouds.colorList, required: true);
            else
                _owner?.Send("ResetWorldCloud", required: true);
            ready = true;
        }));
    }

    public void DestroyCurVinette()
    {
        StopAllRoutines();
        _currentVoice?.Stop();
        _panelVignetteCharText?.Object.Destroy();
        foreach (var background in _nullBG.Children)
            background.Destroy();
        _vignetteCharaModel.DestroyCharaModel();
        _view.Active = false;
    }

    public void OnTouchVignette()
    {
        Sfx.Play("SE_VIGNETTE_TOUCH");
        PlayMotion();
    }

    protected override void OnFrame()
    {
        // While the hero's gauge stands in its place, nobody is there to move or speak.
        if (_view.Active && (_counter -= Time.Delta) < 0)
            PlayMotion();
    }

    protected override void OnDestroy()
    {
        _currentVoice?.Stop();
        _view.Destroy();
    }

    void PlayMotion()
    {
        _currentVoice?.Stop();
        var (motion, voice) = _motions.Next();
        _vignetteCharaModel.Play(motion);
        _currentVoice = voice.Length > 0 ? SoundManager.GetSePlayer().PlayVoice(voice, Vector3.Zero, 1) : null;
        _counter = MOTION_INTERVAL;
    }

    void OnTouchText(VignetteData data) => _owner?.Send(nameof(OnTouchText), data, required: true);
}
