/*
 * Draws a unit's frame and, on request, the reach of its plain attack or healing. OnCreate makes a
 * plain red frame, and OnStart gives it shape, colour and height from the unit's parameters.
 * SetBlink and SetDefaultBlink set a countdown that OnFrame turns into size and light through
 * ShowFrame. DispJobRange only adds to _jobMarks, so a caller that wants to replace a range calls
 * ClearRangeMark first; that also ends the skill preview.
 */
using System.Numerics;
using Shape = Veylorn.FieldMark.Shape;

namespace Veylorn;

/// <summary>The frame under a unit in its job's colour, round for the party and pointed for enemies, and the marks of its reach.</summary>
public sealed partial class CharaMarker : Component
{
    const float _blinkTime = 0.5f, _scaleTime = 0.2f, MeleeRadius = 1.8f, Cell = GroundManager.boxWidth;

    // Bodies hang towards the camera, so their feet are seen in front of their place.
    const float FeetZ = -0.5f;

    static readonly Vector3 _baseScale = new(1.35f, 1, 0.92f);

    /// <summary>By <see cref="JOB_TYPE"/>.</summary>
    static readonly Color[] JobColors =
        [new(0.902f, 0.176f, 0.176f), new(0.804f, 0.725f, 0.118f), new(0.588f, 0.275f, 0.843f), new(0.255f, 1, 0.255f), new(0, 0.176f, 1)];
    static readonly Color AttackColor = new(0.54f, 0.08f, 0.08f, 0.8f), HealColor = new(0, 0.17f, 0, 0.8f);

    readonly List<FieldMark> _jobMarks = [];
    CharaBehavior? _myBehavior;
    FieldMark _markerTransform;
    Color _baseColor = Hud.Red;
    bool _blinkFlag;
    /// <summary>
    /// Seconds left, counting down. Above _blinkTime the frame is still popping in, below it
    /// pulses.
    /// </summary>
    float _blinkCounter;

    BattleParam Param => _myBehavior!._param;

    protected override void OnCreate()
    {
        _myBehavior = Get<CharaBehavior>();
        _markerTransform = FieldMark.Create("eff_framemarker", Shape.Ring, _baseColor, Object);
        ShowFrame(1, 0);
    }

    protected override void OnStart()
    {
        _myBehavior ??= Get<CharaBehavior>();
        // Without parameters the frame stays the red ring from OnCreate.
        if (_myBehavior is not { _param: { } param } unit)
            return;
        // The cast to uint turns a negative job into a huge number, so one comparison catches both
        // ends and gives red.
        _baseColor = (uint)param.jobType < JobColors.Length ? JobColors[(int)param.jobType] : Hud.Red;
        _markerTransform.Dress(unit.IsPlayer ? Shape.Ring : Shape.Diamond, _baseColor);
        // Heights run from 0.01 to 0.16 by index, so frames that overlap seldom share one; index
        // 16 is back at 0.01.
        _markerTransform.Object.LocalPosition = new(0, (unit._index % 16 + 1) * 0.01f, FeetZ);
    }

    /// <summary>
    /// Skill marks, and job marks laid at a given place, are created without the unit as their
    /// parent, so they have to be destroyed here.
    /// </summary>
    protected override void OnDestroy() => ClearRangeMark();

    public void SetBlink(bool blink)
    {
        (_blinkFlag, _blinkCounter) = (blink, _blinkTime + _scaleTime);
        // Puts size and colour back to plain, which matters when blinking stops in the middle of a
        // pulse.
        ShowFrame(1, 0);
    }

    /// <summary>For the unit that is selected from the start: no pop.</summary>
    public void SetDefaultBlink() => (_blinkFlag, _blinkCounter) = (true, _scaleTime);

    public void SetVisibleJobMarker(bool visible) => _markerTransform?.Object.Active = visible;

    public void SetVisible(bool visible)
    {
        SetBlink(false);
        SetVisibleJobMarker(visible);
    }

    protected override void OnFrame()
    {
        if (!_blinkFlag)
            return;
        _blinkCounter -= Time.Delta;
        // Starts again at _blinkTime, without _scaleTime, so the pop comes once for each SetBlink.
        if (_blinkCounter <= 0)
            _blinkCounter = _blinkTime;
        // Going from 0.5 to 0 the sine rises from 0 to 1 at 0.25 and falls back to 0, so one pulse
        // joins the next without a jump. Another _blinkTime would break that.
        var wave = _blinkCounter > _blinkTime ? 0 : MathF.Sin(_blinkCounter * MathF.Tau);
        // The pop shrinks from 4 times the size at 0.7 seconds to 1 at 0.5. A pulse then goes down
        // to 0.9 and adds up to 0.5 of light.
        ShowFrame(_blinkCounter > _blinkTime ? (_blinkCounter - _blinkTime) / _scaleTime * 3 + 1 : 1 - 0.1f * wave, wave / 2);
    }

    void ShowFrame(float scale, float light)
    {
        _markerTransform?.Object.LocalScale = _baseScale * new Vector3(scale, 1, scale);
        _markerTransform?.Color = new(_baseColor.R + light, _baseColor.G + light, _baseColor.B + light, 1 + light);
    }

    /// <summary>Shows what the unit's plain attack or healing reaches.</summary>
    /// <param name="place">Where it would stand; with none the marks go along with the unit.</param>
    /// <param name="dispTime">With none they stay until they are cleared.</param>
    public void DispJobRange(Vector3? place, float dispTime = 0)
    {
        if (!_myBehavior)
            return;
        var (at, param, grown) = (place ?? Object.Position, Param, Param.statusBodyRadius);
        // A battleType of 1, 2 or 3 takes the place of the unit's job; any other value leaves the
        // job to decide.
        var job = (int)param.battleType switch { 1 => JOB_TYPE.WARRIOR, 2 => JOB_TYPE.ARCHERY, 3 => JOB_TYPE.HEALER, _ => param.jobType };
        if (job is JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD)
            Add(Shape.Square, (LaneLength - Cell) / 2, LaneLength, Cell * grown, AttackColor);
        else if (job == JOB_TYPE.HEALER)
            AddHealing();
        else if (job is JOB_TYPE.WARRIOR or JOB_TYPE.SHIELD)
            AddMelee();

        void AddMelee()
        {
            var (rate, scope) = (param.GetAbilityNearAtkRangeRate(), param.GetAbilityNearAtkScopeXXYY());
            // At a rate of exactly 1 the fixed radius holds. Otherwise an attackRadius of 2, a
            // rate of 1.5 and a bodyRadius of 0.5 give 1.8 + 0.5 = 2.3, and the circle is twice
            // that across. Both are scaled by grown.
            var radius = grown * (rate == 1 ? MeleeRadius : param.attackRadius * rate * 0.6f + param.bodyRadius);
            // The scope holds width and depth in tenths: 3020 is 3.0 by 2.0. Dividing by 20 gives
            // half the width, so the square begins at the unit.
            if (scope > 0)
                Add(Shape.Square, scope / 100 / 20f, scope / 100 / 10f, scope % 100 / 10f, HarmColor);
            Add(Shape.Circle, 0, 2 * radius, 2 * radius, AttackColor);
        }

        void AddHealing()
        {
            var (area, more) = (param.getHealerParam(), param.getHealerParamAdd());
            // An addition with a width and depth of its own replaces the area, with radius and
            // offset summed. Otherwise only its radius counts. The with expressions make copies,
            // so the unit's parameters stay as they are.
            if (param.isHealerParamAdd())
                area = more is { _healRangeWidth: > 0, _healRangeDepth: > 0 }
                    ? more with { _healRadius = area._healRadius + more._healRadius, _healRangeOffsetX = area._healRangeOffsetX + more._healRangeOffsetX }
                    : area with { _healRadius = area._healRadius + more._healRadius };
            // Only the circle uses this diameter; the square goes by its width and depth, and
            // other range types draw nothing.
            var across = area._healRadius * param.GetAbilityNormalHealRange() * 2;
            if ((int)area._healRangeType == 0)
                Add(Shape.Circle, area._healRangeOffsetX * grown, across * grown, across * grown, HealColor);
            else if ((int)area._healRangeType == 1)
                Add(Shape.Square, area._healRangeOffsetX * grown, area._healRangeWidth * grown, area._healRangeDepth * grown, HealColor);
        }

        void Add(Shape shape, float ahead, float width, float depth, Color color)
        {
            // With no place given the unit becomes the parent and the mark moves with it. Ahead
            // means towards lower X, for either side.
            var mark = FieldMark.Create(RangeMark, shape, color, place is null ? Object : null).Lay(at - Vector3.UnitX * ahead, width, depth);
            mark.FadeOut(dispTime);
            _jobMarks.Add(mark);
        }
    }

    public void ClearRangeMark()
    {
        _jobMarks.ForEach(static mark => mark.Object.Destroy());
        _jobMarks.Clear();
        // Were this kept, the next DispSkillRange_Update would draw the preview again.
        _lastSkillUtil = null;
        DropSkillMarks(0);
    }

    public static void ClearRangeMarkAllChara() =>
        BattleManager.Get()?.GetAllCharaList(eCharaType.ALL).ForEach(static unit => unit._marker?.ClearRangeMark());
}
