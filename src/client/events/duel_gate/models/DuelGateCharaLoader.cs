/*
 * Loads one character's bundles, builds the model under _CharaNode and films it with a camera of
 * its own into a texture that GetTexture hands out. Initialize comes first, since it makes that
 * texture; CharaLoadStart then runs Load as a routine, which waits for the bundles through Take
 * before it builds the body. IsFinishLoad turns true at the end of Load, even when no body came of
 * it. After that OnFrame turns the body, and SetCharaEnable switches camera and node together.
 */
using System.Numerics;
using static Veylorn.CharacterFactory;

namespace Veylorn;

/// <summary>One member's model, turning slowly before a camera of its own.</summary>
public sealed class DuelGateCharaLoader : Component
{
    /// <summary>A picture is 112 units at its smallest, and panels show it twice as large on dense screens.</summary>
    const int Pixels = 3 * 112;

    const float DegreesASecond = 30, StartAngle = 135;

    [Ui] Camera _camera;
    [Ui] SceneObject _CharaNode;

    /// <summary>
    /// Each asset info that Take found, kept so that OnDestroy can release it from the gate's
    /// cache.
    /// </summary>
    readonly List<AssetBundleManager.AssetInfo> _loadDataList = [];
    ClipPlayer? _modelAnim;
    DuelGateCharaBehavior? _charaBehavior;
    /// <summary>
    /// The last motion that PlayMotion really started; SetCharaEnable plays it again when the node
    /// comes back.
    /// </summary>
    eCharaMotionState _nowMotionState;
    SceneObject? _charaBody;

    public bool IsFinishLoad { get; private set; }

    public void Initialize()
    {
        // A second call replaces the texture, so the old one has to be released first, and whoever
        // fetched it must call GetTexture again.
        _camera.Target?.Release();
        (_camera.Target, _camera.Layers, _charaBody) = (new(Pixels, Pixels, Name), Layers.Mask("Player"), null);
        // Repeated calls must not stack the same pass on the camera.
        if (_camera.Passes.Count == 0)
            _camera.Passes.Add(new("SmoothFigure"));
    }

    public RenderTexture? GetTexture() => _camera.Target;

    public void CharaLoadStart(int cid)
    {
        // Ends a load still under way, so that an earlier character can't arrive after this one
        // and take over the fields.
        StopAllRoutines();
        IsFinishLoad = false;
        StartRoutine(Load(cid));
    }

    public void SetCharaEnable(bool enable)
    {
        // Has to be read before the next line changes Active, because the motion starts again only
        // on the step from off to on.
        var turnsOn = enable && !_CharaNode.Active;
        _camera.Object.Active = _CharaNode.Active = enable;
        if (turnsOn)
            PlayMotion(_nowMotionState);
    }

    public void PlayMotion(eCharaMotionState state)
    {
        var name = CharaBehavior.getCharaMotionStateName(state);
        // Without a player or a clip of that name nothing changes, and _nowMotionState keeps its
        // earlier value.
        if (_modelAnim?[name] is not { } clip)
            return;
        _charaBehavior?.CharaMotionEvent?.resetParameter();
        (clip.Wrap, _nowMotionState) = (ClipWrap.Loop, state);
        _modelAnim.CrossFade(name);
    }

    /// <summary>
    /// Scaled by the frame's time, so a full turn takes 360 / 30 = 12 seconds at any frame rate.
    /// </summary>
    protected override void OnFrame() => _charaBody?.LocalRotation *= Angles.About(Vector3.UnitY, DegreesASecond * Time.Delta);

    protected override void OnDestroy()
    {
        _camera?.Target?.Release();
        if (DuelGateSequenceManager.Exists())
            _loadDataList.ForEach(DuelGateSequenceManager.Instance!.ReleaseBundleDataCacheData);
    }

    IEnumerator Load(int cid)
    {
        var requests = LoadDuelGateCharacter(DataManager.chara.get(cid), -1);
        List<BattleManager.MotionLoadRequestData> motions = [];
        BattleManager.listupCharaMotionEventData(motions, requests, isPlayer: true);
        yield return Take(requests);
        yield return Take(BattleManager.loadEffectfromMotin([], motions, downloadOnly: false));

        _charaBehavior = _CharaNode.GetOrAdd<DuelGateCharaBehavior>();
        // Takes just the first body; an empty result or a null in first place skips the block, and
        // the load still ends as finished.
        if (CreateDuelGateCharacter(_charaBehavior, cid, -1) is [{ } body, ..])
        {
            body.SetLayer(Layers.Of("Player"));
            body.SetParent(_CharaNode);
            body.LocalAngles = new(0, StartAngle, 0);
            (_charaBody, _charaBehavior.CharaBodyModel, _modelAnim) = (body, body, body.Get<ClipPlayer>());
            PlayMotion(eCharaMotionState.MotionWalk);
        }
        IsFinishLoad = true;
    }

    /// <summary>What can't be had is left out.</summary>
    IEnumerator Take(List<cLoadRequestData> requests)
    {
        var assets = AssetBundleManager.Get();
        foreach (var request in requests)
        {
            // Waits for the requests one after another; one that has no asset info once its wait
            // is over is passed by, so it doesn't hold up the rest.
            yield return Wait.For(() => !assets.IsLoadingObject(request._type, request._name, request._path));
            if (assets.GetAssetInfo(request._type, request._name, request._path) is not { } info)
                continue;
            _loadDataList.Add(info);
            DuelGateSequenceManager.Instance?.AddBundleDataCacheData(info);
        }
    }
}
