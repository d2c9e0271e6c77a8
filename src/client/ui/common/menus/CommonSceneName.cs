/*
 * Dresses the name plate of a shop screen: Initialize picks the base sprite by mode, tints the
 * mark and sets the title, while OnCreate logs an error if a needed reference is missing.
 */
namespace Veylorn;

/// <summary>The plate with a shop screen's name.</summary>
public sealed class CommonSceneName : Component
{
    public enum SceneMode { Normal, Raid, GuildRequest, MopUp, MedalHunt }

    /// <summary>
    /// Indexed by SceneMode; MopUp and MedalHunt share a plate.
    /// </summary>
    static readonly string[] Plates = ["Tow_name_base", "Tow_name_base02", "Tow_name_base03", "Tow_name_base04", "Tow_name_base04"];
    static readonly Color MarkColor = Color.White.WithAlpha(64 / 255f);

    [Ui] Sprite _base;
    [Ui] Widget _mark;
    [Ui] Label _title;

    SpriteAtlas? _baseAtlas;

    protected override void OnCreate()
    {
        if (!_base || !_mark || !_title || _baseAtlas is null)
            DebugUtils.LogError("Setting Value is failed.");
    }

    public void Initialize(SceneMode mode, string title)
    {
        _base.Atlas = _baseAtlas;
        // A mode outside the table gets the Normal plate.
        _base.SpriteName = Plates.ElementAtOrDefault((int)mode) ?? Plates[0];
        if (mode is >= SceneMode.Normal and <= SceneMode.MedalHunt)
            _mark.Color = MarkColor;
        _title.Text = title;
    }
}
