/*
 * Builds the wheel and keeps the list of prizes in step with it. setReward runs once while loading
 * and creates the rows, sectors and slots from the same tables that the spin uses. TurnWheel then
 * runs once a frame, moves the spin on and copies its angle to the board. When another sector
 * comes under the pointer, setActiveReward changes the icon in the middle and the marked row.
 */
namespace Veylorn;

// The wheel of 32 slots, and the list of its prizes beside it.
public sealed partial class CasinoManager_Roulette
{
    /// <summary>
    /// 360 degrees over 32 slots.
    /// </summary>
    const float SlotAngle = 11.25f;

    /// <summary>A sector darkens towards the middle of the wheel.</summary>
    static readonly Color Hub = new(0.7f, 0.66f, 0.8f);

    [Ui] SceneObject _board, _nullSlots, _nullSectors;
    [Ui] Picture _frameTexture;
    [Ui] Sprite _centerOrnament, _centerIcon;
    [Ui] Tween _centerTween;
    [Ui] Grid _rewardGrid;

    CasinoPrizeRow[] _rows = [];
    int _activeSector = -1;

    (string Frame, string Divider, Color Ornament) Metal => _rouletteType switch
    {
        RouletteType.ROULETTE_TYPE_SILVER => ("RouletteFrameSilver", "roulette_line_02", Color.White),
        RouletteType.ROULETTE_TYPE_BRONZE => ("RouletteFrameBronze", "roulette_line_03", new(0.95f, 0.68f, 0.48f)),
        _ => ("RouletteFrameGold", "roulette_line_01", new(1, 0.88f, 0.5f)),
    };

    /// <summary>
    /// The rows must exist before the loop fills them and before setActiveReward marks one.
    /// </summary>
    void setReward()
    {
        _frameTexture.LoadTextureFromBundle(CasinoUtil.Folder, Metal.Frame, Object);
        (_centerOrnament.Color, _rows) = (Metal.Ornament, CasinoPrizeRow.CreateAll(_rewardGrid, _iconNum));
        for (int index = 0, slot = 0; index < _iconNum; index++)
        {
            // The running slot is the number of slots before this prize. With 4, 3 and 7 slots,
            // the third prize owns slots 7 to 13 and its sector ends at 14 × 11.25 = 157.5
            // degrees.
            var (reward, slots) = (_rewards[index], _tableRate[index]);
            _rows[index].Show(reward, index, "枚", slot, slots, _limitedNum[index], _payOutBefore[index]);
            var sector = Resources.Instantiate<RouletteSector>("2D/Prefab/CasinoRoulette/RouletteSector", _nullSectors)!;
            sector.Show(reward, _payOutBefore[index] < _limitedNum[index], _valueUpList[index] == 1 ? _valueUpRate : 0);
            sector.Place(_spin.SectorEnds[index], slots * SlotAngle, Metal.Divider);
            for (var end = slot + slots; slot < end; slot++)
                AddSlot(slot, index);
        }
        setActiveReward();
    }

    void AddSlot(int slot, int owner)
    {
        var field = Resources.Instantiate<Sprite>("2D/Prefab/CasinoRoulette/RouletteSlot", _nullSlots)!;
        // Half a slot more points the field at its middle: slot 0 lies at 5.625 degrees.
        field.Object.LocalAngles = new(0, 0, (slot + 0.5f) * SlotAngle);
        field.SpriteName = _rewards[owner].hit ? "Roulette_division_ex" : owner < 3 ? "Roulette_division_02" : "Roulette_division_01";
        field.Gradient = _rewards[owner].hit ? null : (CasinoPrizeRow.ColorCover[owner], CasinoPrizeRow.ColorCover[owner] * Hub);
    }

    void TurnWheel()
    {
        _spin.Advance(Time.Delta);
        _board.LocalAngles = new(0, 0, _spin.Angle);
        // The sound and the tween belong to a change of sector, not to a frame. A narrow sector
        // can go by within one frame and is then not heard.
        if (_spin.Sector == _activeSector)
            return;
        if (!_spin.IsSkipped)
            Sfx.Play("SE_ROULETTE_RUN");
        setActiveReward();
        _centerTween.Restart();
    }

    void setActiveReward()
    {
        // Remembered here, so that TurnWheel sees the next change.
        _activeSector = _spin.Sector;
        _centerIcon.SpriteName = CasinoPrizeRow.IconOf(_rewards[_activeSector]);
        for (var index = 0; index < _rows.Length; index++)
            _rows[index].SetActive(index == _activeSector);
    }

    void finishTween()
    {
        // Does nothing once the tween has run back, or it would be sent back again.
        if (_centerTween.Direction == TweenDirection.Forward)
            _centerTween.PlayReverse();
    }
}
