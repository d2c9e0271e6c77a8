/*
 * Loads a character's body with its weapons and drives its motions in the model view.
 * CreateCharaModel requests the files and starts LoadCharaModel, which waits for them and then
 * builds everything in one go; until then most calls find no body and do little. OnFrame advances
 * the skill preview and the dizzy timer, and OnLate keeps the body's root near its resting place.
 * Hide(false) turns the body to its usual angle and starts the idle motion.
 */
using System.Numerics;
using static Veylorn.eCharaMotionState;

namespace Veylorn;

/// <summary>One body of the model view, with the weapons of all four slots in its hand and one of them shown.</summary>
public sealed partial class CharaInfoCharaModel : Component
{
    const float UsualScale = 0.8f, DizzySeconds = 3, ExhaustingDegrees = 18000, RootSettles = 0.3f, RootLeash = 0.6f;

    static readonly Quaternion AtAnAngle = Angles.About(Vector3.UnitY, 20);

    [Ui] SceneObject _modelTransform;

    /// <summary>
    /// By weapon or skin id. The value may be null where no object was made, though HasWeapon still
    /// counts the id.
    /// </summary>
    readonly Dictionary<int, SceneObject?> _weaponModelList = [];
    CardInfo? _cardInfo;
    int _defWeaponId, _curWeaponId, _denjuCharaId, _denjuCharaLimitBreak;
    SceneObject? _charaModel, _weaponModelSub, _mainModelRoot;
    ClipPlayer? _clips;
    CharaInfoMotionEvent? _motionEvent;
    Routine? _loading;
    /// <summary>After a very long spin it walks like a wounded one.</summary>
    bool _isExhausted;

    /// <summary>A motion without an end of its own is timed, as the dizzy one is.</summary>
    bool _bSkillAnimeTimeHandle;
    float _timeSkillAnimePassTime;

    /// <summary>Where the body's root stands at rest; taken a moment after it is shown.</summary>
    Vector3 _modelRootFirstLPos, _modelRootFirstGPos;
    bool _IsSetModelRootFirstPos;
    float _waitModelRootFirstPos;

    public bool IsLoading { get; private set; }
    public float RecordScale => _cardInfo?.cacheCharaParameter?.modelscale ?? 1;

    string IdleMotion => _isExhausted ? nameof(MotionWalkWarn) : nameof(MotionWalk);

    public bool IsModelSet() => _charaModel;
    public bool HasWeapon(int weaponId) => IsModelSet() && _weaponModelList.ContainsKey(weaponId);
    /// <summary>
    /// True when a dizzy motion may start, not while one plays: no preview is running and the clip
    /// is not playing. Without clips the comparison with null gives false.
    /// </summary>
    public bool IsPlayStun() => isPlaySpMotion && _clips?.IsPlaying(nameof(MotionStun)) == false;

    public void InitData()
    {
        _isExhausted = _isSpMotionPlaying = false;
        _modelTransform.LocalScale = Vector3.One;
    }

    public void Place(Vector3 position, float scale) => (_modelTransform.LocalPosition, _modelTransform.LocalScale) = (position, new(scale));

    /// <summary>The size of its first surface.</summary>
    public Vector3 Measure() => _charaModel?.Children.Select(child => child.Get<Renderer>()).FirstOrDefault(surface => surface)?.Bounds.Size ?? new(RecordScale);

    public void CreateCharaModel(CardInfo card, int shownWeaponId, int denjuCharaId, int denjuLimitBreak)
    {
        // Also stops a load still under way, so two bodies cannot arrive one after the other.
        DestroyCharaModel();
        (_cardInfo, _curWeaponId, _denjuCharaId, _denjuCharaLimitBreak) = (card, shownWeaponId, denjuCharaId, denjuLimitBreak);
        // Must be set before SpareWeapons is read, which leaves this id out because it is loaded
        // with the body.
        _defWeaponId = card.weaponid;
        var requests = CharacterFactory.LoadCharacter(card.ID, _defWeaponId, isCacheable: false, eCharaType.PLAYER, isDownloadOnly: false);
        if (Teacher is { isDenjuTo: true })
            CharacterFactory.LoadDenjuSkill(requests, card.ID, denjuCharaId, denjuLimitBreak, null, isCacheable: true, isDownloadOnly: false);
        foreach (var id in SpareWeapons(card))
            CharacterFactory.LoadWeapon(id, isCacheable: false, isDownloadOnly: false);
        IsLoading = true;
        _loading = StartRoutine(LoadCharaModel(card));
    }

    public void DestroyCharaModel()
    {
        // Comes first, so that an unfinished load cannot put a body back after the clearing.
        StopCoroutines();
        _charaModel?.DestroyNow();
        (_charaModel, _weaponModelSub, _mainModelRoot) = (null, null, null);
        (_clips, _motionEvent, ModelEffectCtrl) = (null, null, null);
        _weaponModelList.Clear();
        _isSpMotionPlaying = false;
    }

    public void StopCoroutines()
    {
        _loading?.Stop();
        IsLoading = false;
    }

    public void Hide(bool hide)
    {
        _modelTransform.Active = !hide;
        // Showing the body again also takes the root's rest anew, 0.3 seconds later, once the idle
        // motion has settled.
        _isSpMotionPlaying = _bSkillAnimeTimeHandle = _IsSetModelRootFirstPos = false;
        _waitModelRootFirstPos = RootSettles;
        if (hide)
            return;
        _modelTransform.LocalRotation = AtAnAngle;
        ReturnToIdle();
    }

    public void ChangeMainWeapon(int weaponId)
    {
        // The player may choose while the body is still on its way.
        _curWeaponId = weaponId;
        // A weapon that is not loaded leaves the present one in the hand; LoadCharaModel calls
        // this again when all are there.
        if (weaponId > 0 && HasWeapon(weaponId))
            foreach (var (id, weapon) in _weaponModelList)
                weapon?.Active = id == weaponId;
    }

    public void PlayStun(float degrees)
    {
        Play(nameof(MotionStun));
        (_bSkillAnimeTimeHandle, _timeSkillAnimePassTime) = (true, 0);
        // More than 18000 degrees is more than 50 turns. Once set it stays, through shorter spins
        // too, until InitData clears it.
        _isExhausted |= degrees > ExhaustingDegrees;
    }

    protected override void OnFrame()
    {
        StepSpMotion();
        if (!_bSkillAnimeTimeHandle)
            return;
        _timeSkillAnimePassTime += Time.Delta;
        if (_timeSkillAnimePassTime < DizzySeconds)
            return;
        // Cleared at the end of the 3 seconds, so that the idle motion is started once and not in
        // each frame.
        _bSkillAnimeTimeHandle = false;
        ReturnToIdle();
    }

    /// <summary>Motions that leap across a battlefield must stay in view.</summary>
    protected override void OnLate()
    {
        // A body without a root node is left to move freely.
        if (!_mainModelRoot || !_modelTransform.Active)
            return;
        if (!_IsSetModelRootFirstPos)
        {
            _waitModelRootFirstPos -= Time.Delta;
            if (_waitModelRootFirstPos > 0)
                return;
            (_modelRootFirstLPos, _modelRootFirstGPos, _IsSetModelRootFirstPos) = (_mainModelRoot.LocalPosition, _mainModelRoot.Position, true);
        }
        // Only the sideways drift beyond 0.6 is taken back: 1.0 along X is moved back by 0.4.
        // Normalize is reached only above that length, so it gets no zero vector.
        var away = (_mainModelRoot.LocalPosition - _modelRootFirstLPos) with { Y = 0 };
        if (away.Length() > RootLeash)
            _mainModelRoot.LocalPosition -= away - Vector3.Normalize(away) * RootLeash;
        var place = _mainModelRoot.Position;
        // The height is held in world space between 0 and the larger of 0.6 and 1.2 times the
        // resting height: at rest 1.0 it may rise to 1.2, at rest 0.3 to 0.6.
        if (Math.Clamp(place.Y, 0, Math.Max(_modelRootFirstGPos.Y * 1.2f, RootLeash)) is var held && held != place.Y)
            _mainModelRoot.Position = place with { Y = held };
    }

    charaParameter? Teacher => _denjuCharaId >= 1 ? DataManager.chara.get(_denjuCharaId) : null;

    /// <summary>
    /// Weapons and their skins from all slots, each id once. LoadCharaModel must walk the same ids
    /// as were requested.
    /// </summary>
    IEnumerable<int> SpareWeapons(CardInfo card) => Enumerable.Range(0, (int)WeaponEquipIndex.Max).Select(card.WeaponReserve).OfType<WeaponData>()
        .SelectMany(slot => new[] { slot.weaponid, slot.skin_id }).Where(id => id > 0 && id != _defWeaponId).Distinct();

    IEnumerator LoadCharaModel(CardInfo card)
    {
        // Waits at least one frame, and then until no file request is left.
        do
            yield return null;
        while (AssetBundleManager.Get().isLoadRequestFile());
        IsLoading = false;
        var param = Teacher is { } teacher ? BattleParam.ForTaughtSkill(teacher, _denjuCharaLimitBreak) : null;
        // Without a body the routine ends here and IsModelSet stays false.
        if (CharacterFactory.CreateCharacter(eCharaType.PLAYER, card.ID, _defWeaponId, param) is not [{ } body, var weapon, var subWeapon])
            yield break;
        (_charaModel, _clips, _weaponModelList[_defWeaponId], _weaponModelSub) = (body, body.Get<ClipPlayer>(), weapon, subWeapon);
        SceneObjectUtil.SetParent(body, _modelTransform, Vector3.Zero);
        // A modelscale of 1.2 gives 1.2 / 0.8 = 1.5; one of 1 or less leaves the body at 1.
        body.LocalScale = new(RecordScale > 1 ? RecordScale / UsualScale : 1);
        var hand = CharacterFactory.getMainWeaponNode(eCharaType.PLAYER, body);
        foreach (var id in SpareWeapons(card))
            _weaponModelList[id] = CharacterFactory.Hold(CharacterFactory.CreateWeapon(id), hand);
        body.SetLayer(Layers.Of("Player"));
        // Shows the weapon chosen last, perhaps during the loading, and hides the others; all of
        // them must be in the list by now.
        ChangeMainWeapon(_curWeaponId);
        (_motionEvent = body.Add<CharaInfoMotionEvent>()).Initialize(this);
        ModelEffectCtrl = new() { _parentNode = body };
        _mainModelRoot = body.Children.FirstOrDefault(child => child.Name.EndsWith("root", StringComparison.Ordinal));
    }

    void ReturnToIdle()
    {
        // A motion may put a weapon away by shrinking the hand's node.
        foreach (var weapon in _weaponModelList.Values.Append(_weaponModelSub))
            weapon?.Parent?.LocalScale = Vector3.One;
        // The walk of a wounded one if exhausted, the usual walk otherwise.
        Play(IdleMotion);
    }

    void Play(string motion, bool fades = true)
    {
        _clips?.CrossFade(motion, fades ? 0.3f : 0);
        // What the former motion's events set up is reset with each change, and the name is kept
        // for setMotionGoTime, which looks up the playing clip by it.
        _motionEvent?.resetParameter();
        ModelEffectCtrl?.ReestHide_OnChangeAnim();
        _nowStateName = motion;
    }
}
