namespace Veylorn;

/// <summary>A further ability that is told in full, on a plate under its heading.</summary>
public sealed class AbilitySection : Component
{
    const int SympathyAbiBaseSizeOffset = 28;

    [Ui] Sprite _base;
    [Ui] Label _detail;

    /// <summary>Without a text it is hidden.</summary>
    public void Show(string? text)
    {
        Object.Active = !string.IsNullOrEmpty(text);
        _detail.SetParagraphs(text ?? "");
        _base.Height = _detail.Height - (int)_detail.Object.LocalY + SympathyAbiBaseSizeOffset / 2;
    }
}
