/*
 * Loads and shows the battle's background picture and its effect, and tints the field and the
 * units. The background of the start is requested first, shown by Initialize once loaded, and
 * released under the names kept from the request. Each frame first moves the tint, then, during
 * the fight, checks whether a skill's background has run out, and last advances the plane that
 * plays a change. Tints work by target: a mode sets the colours to reach, and the frames step
 * towards them or pulse a warning. The changes share the picture, the current tint and the
 * background ids kept here.
 */
using System.Numerics;

namespace Veylorn;

// The picture behind the grid, the effect that may move over it, and the tints of both field and units.
public sealed partial class GroundManager
{
    const string PictureFolder = "Battle_BG";
    /// <summary>
    /// Each step covers a tenth of what is left, so a gap of 1 takes 44 steps to come within 0.01.
    /// Steps go by frame, not by time.
    /// </summary>
    const float TintStep = 0.1f, TintReached = 0.01f;

    [Ui] MeshRenderer _bgBack;
    Color _bgBaseColor = Color.White, _bgWarnColor = new(1, 0.45f, 0.4f);
    Color _bgColor = Color.White, _bgColorTarget = Color.White, _charaColor = Color.White, _charaColorTarget = Color.White;
    eBgColorMode _bgColorMode;
    /// <summary>
    /// In SkillExec the seconds left; in EndWarning the phase of the pulse, from 0 to 1.
    /// </summary>
    float _bgColorCount;
    CharaBehavior? _skillChara, _skillBuddy;
    /// <summary>
    /// The first is where a timed change returns to, and an overwriting skill replaces it; the
    /// second keeps the battle's start for a continue.
    /// </summary>
    int _bgFieldIDOrg, _bgStartFieldID;
    /// <summary>What was loaded for the background of the start.</summary>
    string _bgName = "", _bgEffName = "";
    SceneObject? _bgEffectObject;

    Material _bgBackMaterial => _bgBack.Material!;

    public Color charaColor => _charaColor;
    public Color GetCharaColor() => _charaColor;

    public static string BGAssetBundleName_BGTexture(int bgId) => $"bg_battle_back_{bgId:D3}";

    /// <summary>
    /// An unknown background gives an empty name, which the loading and showing code takes as no
    /// effect.
    /// </summary>
    public static string BGAssetBundleName_BGEffect(int bgId, eBattleFieldType fieldType) =>
        DataManager.battleinfo.get(bgId) is not { } stage ? "" : fieldType == eBattleFieldType.kBattle0306 ? stage.effect_s : stage.effect_l;

    /// <summary>Asks for a background that a skill may change to.</summary>
    public static void RequestAssetBundle(int bgId)
    {
        RequestAssetBundle_BGTexture(bgId);
        // Without a live manager the field's size is not known yet, so the effects for both sizes
        // are requested.
        foreach (var type in Enum.GetValues<eBattleFieldType>())
            if (!_mgr || _mgr._kBattleFieldType == type)
                RequestAssetBundle_BGEffect(bgId, type);
    }

    /// <summary>Asks for the background on which the battle begins.</summary>
    public void RequestAssetBundleMainData(int bgId)
    {
        _bgFieldIDOrg = _bgStartFieldID = bgId;
        (_bgName, _bgEffName) = (RequestAssetBundle_BGTexture(bgId), RequestAssetBundle_BGEffect(bgId, _kBattleFieldType));
    }

    /// <summary>Shows the background, once it is loaded.</summary>
    public void Initialize() => ShowBackground(_bgStartFieldID);

    public void releaseData()
    {
        ShowPicture(null);
        _bgEffectObject?.Destroy();
        AssetBundleManager.Get().ReleaseObject(typeof(SceneObject), _bgEffName);
        AssetBundleManager.Get().ReleaseObject(typeof(Texture), _bgName);
    }

    /// <summary>A continue begins on the background of the battle's start.</summary>
    public void continueUpdate()
    {
        if (GetStageNo() == _bgStartFieldID)
            return;
        // A change left running would put its own background over this one when it ended.
        FinishChange();
        // Without this, GetStageNo would still name the skill's background, and its time limit
        // would later start a way back.
        _bgChangeCurrentData = null;
        DataManager.battle.bg = _bgFieldIDOrg = _bgStartFieldID;
        ShowBackground(_bgStartFieldID);
    }

    /// <param name="ignoreChara">Stays bright, as does the buddy.</param>
    public void SetColorMode(eBgColorMode mode, CharaBehavior? ignoreChara, CharaBehavior? ignoreBuddy, Color background, Color units, float time)
    {
        (_bgColorMode, _bgColorCount, _bgColorTarget, _charaColorTarget) = (mode, time, background, units);
        (_skillChara, _skillBuddy) = (ignoreChara, ignoreBuddy);
        // Only an executing skill takes its colours at once; the other modes leave the way there
        // to UpdateTint.
        if (mode != eBgColorMode.SkillExec)
            return;
        ChangeBGColor(background);
        ChangeCharaColor(units);
    }

    /// <summary>
    /// Sets targets only, so the colours fade back over the next frames. The skill's unit and buddy
    /// stay exempt, and so remain white meanwhile.
    /// </summary>
    public void ResetBGColor() => (_bgColorMode, _bgColorTarget, _charaColorTarget) = (eBgColorMode.Normal, _bgBaseColor, Color.White);

    public void ChangeBGColor(Color color)
    {
        _bgBackMaterial.Color = _bgGrid.Get<Renderer>()!.Material!.Color = _bgColor = color;
        // The plane of a running change needs the same tint, or old and new picture would differ
        // in brightness.
        _bgChangeCurrentWork?._bgMaterial.Color = color;
    }

    public void ChangeCharaColor(Color color)
    {
        _charaColor = color;
        if (BattleManager.Get() is not { } battle)
            return;
        foreach (var unit in battle.GetAllCharaList())
            unit.charaMat?.SetBaseColor(unit == _skillChara || unit == _skillBuddy ? Color.White : color);
    }

    /// <summary>Goes a step towards both targets; true when there was no way left.</summary>
    public bool CheckTargetColor()
    {
        // Measured before either colour moves: the call that makes the last step still returns
        // false, and the next one returns true.
        var (background, units) = (Differ(_bgColor, _bgColorTarget), Differ(_charaColor, _charaColorTarget));
        if (background)
            ChangeBGColor(Color.Lerp(_bgColor, _bgColorTarget, TintStep));
        if (units)
            ChangeCharaColor(Color.Lerp(_charaColor, _charaColorTarget, TintStep));
        return !background && !units;

        // The widest gap among red, green and blue decides; alpha is not compared.
        static bool Differ(Color a, Color b) => MathF.Max(MathF.Abs(a.R - b.R), MathF.Max(MathF.Abs(a.G - b.G), MathF.Abs(a.B - b.B))) > TintReached;
    }

    protected override void OnFrame()
    {
        if (BattleManager.Get() is not { } battle)
            return;
        var isFighting = battle.battleSeq == eBattleSeq.Battle;
        UpdateTint(isFighting && IsEnemyAtEnd(battle));
        if (isFighting)
            UpdateChange();
        // Runs outside the fight too, so a change that has begun plays to its end, while a skill's
        // time limit waits.
        AdvanceChange(Time.Delta);
    }

    static string RequestAssetBundle_BGTexture(int bgId)
    {
        var name = BGAssetBundleName_BGTexture(bgId);
        AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + PictureFolder, name);
        return name;
    }

    /// <returns>Also the name of an effect that the game itself has.</returns>
    static string RequestAssetBundle_BGEffect(int bgId, eBattleFieldType fieldType)
    {
        var name = BGAssetBundleName_BGEffect(bgId, fieldType);
        // An unlisted effect is not requested; EffectOf then looks for it among the game's own
        // prefabs.
        if (CharacterFactory.IsListedEffect(name))
            AssetBundleManager.Get().LoadRequest(typeof(SceneObject), CharacterFactory.EffectPath, name);
        return name;
    }

    void UpdateTint(bool isThreatened)
    {
        switch (_bgColorMode)
        {
            case eBgColorMode.Normal:
                // The step must come first in the condition, or the tint would stand still while
                // no enemy threatens. Starting the count at 1 makes the first pulse sound its
                // alert at once.
                if (CheckTargetColor() && isThreatened)
                    (_bgColorMode, _bgColorCount) = (eBgColorMode.EndWarning, 1);
                break;
            case eBgColorMode.EndWarning when isThreatened:
                PulseWarning();
                break;
            case eBgColorMode.EndWarning:
                // The target is untouched by the pulse, so Normal fades from whatever colour the
                // pulse had reached.
                _bgColorMode = eBgColorMode.Normal;
                break;
            case eBgColorMode.SkillDisp:
                CheckTargetColor();
                break;
            // The guard itself counts down, in game time, and only while this mode lasts.
            case eBgColorMode.SkillExec when (_bgColorCount -= Time.Delta) <= 0:
                ResetBGColor();
                break;
        }
    }

    // In real time: a fast battle must not turn the alarm into a flicker.
    void PulseWarning()
    {
        // A paused battle holds the pulse where it is.
        if (Time.Scale > 0.01f)
            _bgColorCount += Time.RealDelta;
        if (_bgColorCount > 1)
        {
            // Taking off 1 keeps the remainder, so the rhythm does not drift.
            _bgColorCount--;
            Sfx.Play("SE_BATTLE_ALERT");
        }
        // One pulse per second: a count of 0 gives the base colour, 0.25 about 0.29 of the way to
        // the warning, 0.5 all of it, and 1 the base again.
        ChangeBGColor(Color.Lerp(_bgBaseColor, _bgWarnColor, 1 - MathF.Abs(MathF.Cos(MathF.PI * _bgColorCount))));
    }

    static bool IsEnemyAtEnd(BattleManager battle)
    {
        foreach (var enemy in battle.GetAllCharaList(eCharaType.ENEMY))
            if (enemy._isActive && enemy.IsAlive && enemy.GroundX == GetGroundXMax())
                return true;
        return false;
    }

    /// <summary>Stands the picture behind the field, facing the camera at rest.</summary>
    void StartBackground()
    {
        if (CameraManager.Get() is not { } view)
            return;
        var (eye, forward) = (view.Object.Position, view.Object.Forward);
        // Length of the view ray down to the ground, plus a margin: from height 10 with a forward
        // y of -0.5 it is 20 + 20 = 40. The camera must look downwards.
        var distance = eye.Y / -forward.Y + BackDistance;
        _bgBack.Object.Position = eye + forward * distance;
        _bgBack.Object.Rotation = view.Object.Rotation * Angles.About(Vector3.UnitX, -90);
        // The shader shrinks the picture by the same factor, so it still fills just the view, with
        // mirrored edges around it.
        setBGPlaneScale(view.WidthAt(distance) * FieldShaders.BackgroundSpread);
        UpdateEndline(eye);
    }

    void setBGPlaneScale(float width) => _bgBack.Object.LocalScale = new(width, 1, width / CameraManager.DesignAspect);

    void ShowBackground(int bgId)
    {
        ShowPicture(PictureOf(bgId));
        ShowEffect(bgId);
    }

    /// <summary>
    /// Without a picture the plane is hidden, and BeginChange reads the null as a dark ground.
    /// </summary>
    void ShowPicture(Texture? picture) => (_bgBackMaterial.MainTexture, _bgBack.Object.Active) = (picture, picture is not null);

    void ShowEffect(int bgId)
    {
        var name = BGAssetBundleName_BGEffect(bgId, _kBattleFieldType);
        // The clone bears the effect's name, so backgrounds that share an effect let it run on
        // without a restart.
        if (_bgEffectObject && _bgEffectObject.Name == name)
            return;
        _bgEffectObject?.Destroy();
        _bgEffectObject = EffectOf(name)?.Clone(Object, name);
    }

    /// <summary>A background may lack a picture or an effect, but not one that its row or the server's file list names.</summary>
    bool IsLoaded(int bgId)
    {
        // BeginChange asks this before it touches anything, so a refusal leaves the current
        // picture and any running change as they were.
        var (picture, effect) = (BGAssetBundleName_BGTexture(bgId), BGAssetBundleName_BGEffect(bgId, _kBattleFieldType));
        return (PictureOf(bgId) is not null || !DataManager.file.isServerFileExists(PictureFolder, picture)) && (effect.Length == 0 || EffectOf(effect) is not null);
    }

    static Texture? PictureOf(int bgId) => AssetBundleManager.Get().GetObject<Texture>(BGAssetBundleName_BGTexture(bgId));

    static SceneObject? EffectOf(string name) =>
        name.Length == 0 ? null : AssetBundleManager.Get().GetObject<SceneObject>(name, CharacterFactory.EffectPath) ?? Templates.Original("Effect/Prefab/" + name);
}
