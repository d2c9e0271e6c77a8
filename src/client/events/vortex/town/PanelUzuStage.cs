/*
 * Draws one level of the stage bar as locked, open or selected, and passes on its tap. The bar
 * calls Initialize once and then SetSelected at each change of selection, which combines the
 * selection with the stored _opened flag.
 */
namespace Veylorn;

/// <summary>One level of the bar, which hears "CallOnTapStageLv".</summary>
public sealed class PanelUzuStage : Component
{
    public enum DispState { State_Unenable, State_Enable, Stage_Selected }

    const int NormalScaleVoltexX = 100, BossScaleVoltexX = 150;

    static readonly Color VoltexUnenableColor = Color.White, VoltexEnableColor = Color.Parse("DB0DFF");
    static readonly Color NumberFontEnableColor = Color.Parse("AF00B1"), NumberFontUnenableColor = Color.Black, NumberFontSelectedColor = Color.Black;

    [Ui] Sprite _voltex;
    [Ui] Label _numberLabel;
    [Ui] SceneObject _nullEffect;

    SceneObject _parent;
    DispState _state;
    bool _opened;

    public UzuStageLv StageLv { get; private set; }
    /// <summary>
    /// The selected level and the locked ones ignore taps.
    /// </summary>
    public bool IsSelectable => _state == DispState.State_Enable;

    public void Initialize(SceneObject parent, UzuStageLv stageLv, bool isBoss, bool isOpened)
    {
        (_parent, StageLv, _opened, _numberLabel.Text) = (parent, stageLv, isOpened, $"{(int)stageLv}");
        SetBoss(isBoss);
        // Even an opened level looks locked until the first SetSelected.
        SetState(DispState.State_Unenable);
    }

    public void SetBoss(bool isBoss) => _voltex.Width = isBoss ? BossScaleVoltexX : NormalScaleVoltexX;

    /// <summary>
    /// The switch stores the state as it reads it, so the look and IsSelectable change together.
    /// </summary>
    public void SetState(DispState state) => (_voltex.SpriteName, _voltex.Color, _numberLabel.Color) = (_state = state) switch
    {
        DispState.Stage_Selected => ("main_gui_Uzu_TUMCho", Color.White, NumberFontSelectedColor),
        DispState.State_Enable => ("main_gui_Uzu_TUM_OFF", VoltexEnableColor, NumberFontEnableColor),
        _ => ("main_gui_Uzu_TUM_OFF", VoltexUnenableColor, NumberFontUnenableColor),
    };

    /// <summary>
    /// Being locked outranks being selected.
    /// </summary>
    public void SetSelected(bool selected) => SetState(!_opened ? DispState.State_Unenable : selected ? DispState.Stage_Selected : DispState.State_Enable);

    public void ShowEffect()
    {
        var effect = Resources.Instantiate<UzuStageOpenEffect>("Effect/Prefab/Uzu_EnergyBall_a_Dark", _nullEffect)!;
        effect.Initialize("SE_UZU_STAGE_OPEN_FLASH");
        effect.ShowEffect();
        // Only the flag changes here; the new look comes with the next SetSelected, when the list
        // has finished sliding.
        _opened = true;
    }

    void OnTapStageLv()
    {
        if (IsSelectable)
            _parent.Send("CallOnTapStageLv", StageLv, required: true);
    }
}
