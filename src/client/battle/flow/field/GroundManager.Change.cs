using System.Numerics;
using static Veylorn.eFieldChangePattern;

namespace Veylorn;

// A skill may take the battle to another background for a while. A second plane over the picture plays the change.
public sealed partial class GroundManager
{
    const float _timerMax = 2;

    /// <summary>The picture of a ground that has none: no tint brightens it.</summary>
    static readonly Texture Darkness = new("darkness", 1, 1) { Pixels = [0, 0, 0, 255] };

    /// <param name="_changeTime">0 or less for no limit.</param>
    sealed record cFieldChangeData(int BgId, float _changeTime, bool _bDeathRet, eFieldChangePattern WayBack, CharaBehavior? Unit, Vector3 Place)
    {
        public float _changeTimeCount;

        public Vector3 Center => Unit ? Unit.Position : Place;
    }

    sealed record cFieldChangeWork(SceneObject _bgObject, Material _bgMaterial, FieldChange Change, int BgId, cFieldChangeData Cause)
    {
        public float Elapsed;
    }

    cFieldChangeData? _bgChangeCurrentData;
    cFieldChangeWork? _bgChangeCurrentWork;

    /// <summary>The background that abilities and patterns go by.</summary>
    public static int GetStageNo() => Get()?._bgChangeCurrentData?.BgId ?? DataManager.battle.bg;

    /// <param name="bDeathRet">The old background returns when the unit falls.</param>
    /// <param name="bOverwrite">The new one is the battle's own from now on.</param>
    /// <returns>False, and nothing changes, when the background is unknown or one of its files is missing.</returns>
    public bool startChangeField(
        eFieldChangePattern pattern, int bgID, float changeTime, Vector3 cameraPosition, Vector3 position, CharaBehavior? chara, bool bDeathRet, bool bOverwrite)
    {
        if ((uint)pattern >= (uint)kMax)
            return false;
        if ((DataManager.battleinfo.get(DataManager.battle.bg)?.change_flag & 1) == 1)
            bgID = DataManager.battle.bg;
        var change = FieldChange.Of(pattern);
        var cause = new cFieldChangeData(bgID, changeTime, bDeathRet, change.WayBack, chara, position);
        if (DataManager.battleinfo.get(bgID) is null || !BeginChange(change, bgID, cause))
            return false;
        if (bOverwrite)
            DataManager.battle.bg = _bgFieldIDOrg = bgID;
        _bgChangeCurrentData = cause;
        return true;
    }

    bool BeginChange(FieldChange change, int bgId, cFieldChangeData cause)
    {
        if (!IsLoaded(bgId))
            return false;
        FinishChange();
        var next = PictureOf(bgId);
        // The old ground's effect must not lie over the new picture.
        ShowEffect(bgId);
        // Forwards the old picture goes and uncovers the new; backwards the new one comes over the old.
        var moving = change.IsReverse ? next : _bgBackMaterial.MainTexture;
        var material = new Material(change.Shader) { MainTexture = moving ?? Darkness, Color = _bgColor, Queue = _bgBackMaterial.Queue + 1 };
        if (!change.IsReverse)
            ShowPicture(next);
        var plane = new SceneObject("FieldChange", Object).Add<MeshRenderer>();
        (plane.Mesh, plane.Material) = (_bgBack.Mesh, material);
        (plane.Object.Position, plane.Object.Rotation, plane.Object.LocalScale) = (_bgBack.Object.Position, _bgBack.Object.Rotation, _bgBack.Object.LocalScale);
        _bgChangeCurrentWork = new(plane.Object, material, change, bgId, cause);
        AdvanceChange(0);
        playFieldChangeSE(change);
        return true;
    }

    static void playFieldChangeSE(FieldChange change)
    {
        if (change.Sound.Length > 0)
            SoundManager.GetSePlayer().PlaySE(change.Sound, pitch: change.Pitch);
    }

    void UpdateChange()
    {
        if (_bgChangeCurrentData is not { } data)
            return;
        if (data._changeTime > 0)
            data._changeTimeCount += Time.Delta;
        var isOver = data._changeTime > 0 && data._changeTimeCount >= data._changeTime;
        if (!isOver && !(data._bDeathRet && data.Unit && !data.Unit.IsAlive))
            return;
        _bgChangeCurrentData = null;
        if (!BeginChange(FieldChange.Of(data.WayBack), _bgFieldIDOrg, data))
            ShowBackground(_bgFieldIDOrg);
    }

    void AdvanceChange(float seconds)
    {
        if (_bgChangeCurrentWork is not { } work)
            return;
        var progress = (work.Elapsed += seconds) / _timerMax;
        work._bgMaterial.Set("_TimeFloat", work.Change.IsReverse ? 1 - progress : progress);
        var onScreen = CameraManager.Get()!.m_Camera.WorldToScreen(work.Cause.Center);
        var height = 0.5f + (onScreen.Y - Screen.Height / 2f) / Screen.Width * CameraManager.DesignAspect;
        work._bgMaterial.Set("_Center", new Vector4(onScreen.X / Screen.Width, height, 0, 0));
        if (progress >= 1)
            FinishChange();
    }

    void FinishChange()
    {
        if (_bgChangeCurrentWork is not { } work)
            return;
        _bgChangeCurrentWork = null;
        work._bgObject.Destroy();
        ShowBackground(work.BgId);
    }
}
