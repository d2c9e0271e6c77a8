/*
 * Fits a place's name plate to its printed name and shows one of two plates by colour. Both get
 * the same width, so Width holds whichever is visible.
 */
namespace Veylorn;

/// <summary>The name plate below a place's icon.</summary>
public sealed class MapIconName : Component
{
    const int Narrowest = 130, Rim = 52;

    [Ui] Label _labelName;
    [Ui] SceneObject _nullArrow;
    [Ui] Sprite _nullNamePlate, _nullNamePlateEventArea;

    public int Width => _nullNamePlate.Width;

    public void SetArrowActive(bool active) => _nullArrow.Active = active;

    public void Initialize(string name, bool selected, bool spColor)
    {
        (_labelName.Text, _nullNamePlate.Object.Active, _nullNamePlateEventArea.Object.Active) = (name, !spColor, spColor);
        // Measured after the text is set. A name printed 100 wide gives 152, and one of 60 gives
        // 112, which is raised to 130.
        _nullNamePlate.Width = _nullNamePlateEventArea.Width = Math.Max(Narrowest, (int)_labelName.PrintedSize.X + Rim);
        SetArrowActive(selected);
    }
}
