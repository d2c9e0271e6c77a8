/*
 * Holds one rune's data, its place and its picture. RuneSetMain moves it with MoveTo and decides
 * in the callback what a tap means.
 */
namespace Veylorn;

/// <summary>A rune on the board.</summary>
public sealed class RuneItem : Component
{
    [Ui] CachedPicture _runeTexture;
    [Ui] Label _label;
    [Ui] SceneObject _selectAnimation, _nullNew;
    [Ui] ClipPlayer _inAnimation;

    Action? _tapCallback;
    int _runeIndex;

    public RuneData RuneData { get; private set; } = new();
    /// <summary>
    /// Negative while the rune lies loose in the pocket.
    /// </summary>
    public int SlotIndex { get; private set; } = daRune.InvalidSlotIndex;
    public bool IsInSlot => SlotIndex >= 0;
    /// <summary>
    /// Read from the badge itself, so the mark has no second copy to keep in step.
    /// </summary>
    public bool IsNew => _nullNew.Active;

    public void Initialize(CardResourceManager cache, RuneData rune, int runeIndex, bool isNew, Action tapCallback)
    {
        RuneData = rune;
        _runeIndex = runeIndex;
        _nullNew.Active = isNew;
        _tapCallback = tapCallback;
        _label.Text = rune.GetName(isShort: true);
        _runeTexture.ShowRune(cache, rune, daRune.IconSize.Size_M);
    }

    /// <summary>
    /// The name carries both numbers: rune 5 in slot 2 becomes 02_05_RuneItem. The local transform
    /// is reset after the change of parent, since it is relative to the new one.
    /// </summary>
    public void MoveTo(int slot, SceneObject parent)
    {
        (SlotIndex, Object.Name) = (slot, $"{slot:D2}_{_runeIndex:D2}_RuneItem");
        Object.SetParent(parent);
        Object.ResetLocal();
        _inAnimation.Restart("SetRune_Movement_in");
    }

    public void SetSelectFrame(bool active) => _selectAnimation.Active = active;

    void OnTap() => _tapCallback?.Invoke();
}
