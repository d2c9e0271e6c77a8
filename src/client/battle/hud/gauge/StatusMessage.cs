/*
 * Pops a coloured badge with an icon or words over a unit and takes it away when its clip stops.
 * initializeDefault makes a returned badge usable again, then SetStatus picks the look by kind,
 * and Show places and activates it. From then on OnFrame watches the clip; at its end it tells the
 * gauge and calls DestroyStatusObject, which gives the badge back to BattleManager. Once given
 * back, SetStatus and Show do nothing until the next initializeDefault.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The badge that pops up over a unit when its state changes.</summary>
public sealed class StatusMessage : Component
{
    /// <summary>
    /// SetStatus deconstructs this by position into plate colour, sprite name and text, so the
    /// three must keep their order.
    /// </summary>
    readonly record struct Look(Color Ground, string Icon = "", string Words = "");

    public const float Lift = 25;

    public static readonly Vector2 HalfSize = new(50, 17);

    static readonly Color Ailment = new(0.35f, 0.13f, 0.47f), Alarm = new(0.9f, 0.1f, 0.1f), Rose = new(0.8039216f, 0.38039216f, 0.60784316f);
    static readonly Color Blue = new(0, 0, 1), Spark = new(0.5f, 0.9f, 0.1f);

    /// <summary>In the order of <see cref="eStatusType"/>.</summary>
    static readonly Look[] Looks =
    [
        new(new(1, 0.35f, 0), "btl_gui_Status01"), new(new(1, 0.82f, 0), "btl_gui_Status02"), new(new(0.18f, 0.06f, 0.22f), "btl_gui_Status07"),
        new(Hud.Red, "btl_gui_Status03"), new(new(0.53f, 1, 0.75f), "btl_gui_Status04"), new(new(0, 0.75f, 1), "btl_gui_Status06"),
        new(new(0, 1, 0.45f), "btl_gui_Status05"), new(Ailment, "btl_gui_Status08"), new(Ailment, "btl_gui_Status12"),
        new(Ailment, "btl_gui_Status10"), new(Ailment, "btl_gui_Status09"), new(Ailment, "btl_gui_Status11"),
        new(Ailment, "btl_gui_Status13"), new(new(0.8f, 0.6f, 0), "btl_gui_Status15"),
        new(new(0.88671875f, 0.21484375f, 0.83984375f), "btl_gui_Status16"), new(Ailment, "btl_gui_Status18"),
        new(Alarm, Words: "RESET"), new(new(0.2f, 0.2f, 0.9f), Words: "防禦無視"), new(Alarm, Words: "集中攻撃"), new(Alarm, Words: "SPARK!!"),
        new(Rose, Words: "回復反轉"), new(Rose, Words: "回復減少"), new(Hud.Red, Words: "弱體 炎"), new(Blue, Words: "弱體 冰"),
        new(Color.White, Words: "不死"), new(Blue, Words: "狀態\nDOWN"),
    ];

    [Ui] Sprite _baseSprite, _iconSprite;
    [Ui] Label _baseText;
    [Ui] ClipPlayer _myAnim;
    [Ui] SceneObject _invalidObject;

    eStatusType _statusType;
    bool _invalid, _bDestroy;

    public StatusGage? ParentGage { get; set; }
    public bool isDestroy => _bDestroy || IsDestroyed;

    public void initializeDefault() => (_bDestroy, _invalid, ParentGage, Object.Active) = (false, false, null, false);

    public void SetStatus(eStatusType kind, bool invalid)
    {
        // The cast turns a negative kind into a huge number, so one comparison guards both ends of
        // the table. A rejected kind leaves the previous look in place.
        if (isDestroy || (uint)kind >= Looks.Length)
            return;
        (_statusType, _invalid) = (kind, invalid);
        (_baseSprite.Color, _iconSprite.SpriteName, _baseText.Text) = Looks[(int)kind];
        _baseText.Color = kind == eStatusType.HuntSpark ? Spark : Color.White;
    }

    public void Show(Vector3 at)
    {
        // The tuple is assigned from left to right, so the place and the invalid mark are set
        // before the badge becomes active.
        if (!isDestroy)
            (Object.LocalPosition, _invalidObject.Active, Object.Active) = (at with { Y = at.Y + Lift }, _invalid, true);
    }

    /// <summary>
    /// A repeat counts as the same badge only while the clip still plays and the invalid mark
    /// agrees too.
    /// </summary>
    public bool mergeCheck(eStatusType kind, bool invalid) => mergeCheckPreCreate(kind) && _invalid == invalid && _myAnim.IsPlaying();
    public bool mergeCheckPreCreate(eStatusType kind) => !isDestroy && _statusType == kind;

    protected override void OnFrame()
    {
        if (_bDestroy || Hud.IsPaused || _myAnim.IsPlaying())
            return;
        // The gauge has to hear first, because DestroyStatusObject clears ParentGage.
        ParentGage?.destStatusMessage(this);
        DestroyStatusObject();
    }

    public void DestroyStatusObject()
    {
        // A second call ends here, so the badge is handed back only once per use.
        if (isDestroy)
            return;
        (_bDestroy, ParentGage) = (true, null);
        BattleManager.Get()?.returnStatusMessage(this);
    }
}
