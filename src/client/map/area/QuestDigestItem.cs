/*
 * Shows a placeholder for a quest, dimmed if inactive, until OnFrame finds the picture ready; only
 * then does the chapter label appear.
 */
namespace Veylorn;

/// <summary>The icon of one quest in the glance at a place.</summary>
public sealed class QuestDigestItem : Component
{
    static readonly Color Dim = new(0.5f, 0.5f, 0.5f);

    [Ui] Picture _iconTex;
    [Ui] Label _chapterLabel;
    [Ui] SceneObject _collaboStoryTag;

    MapTextureManager? _texManager;
    /// <summary>
    /// Not null only while the picture is still awaited; OnFrame clears it and so stops asking.
    /// </summary>
    string? _iconName;

    public void Initialize(MapTextureManager texManager, string iconName, bool isActive, int episodeNo = -1, int storyNo = -1, bool isCollabo = false)
    {
        var hasChapter = episodeNo >= 1 && storyNo >= 1;
        (_texManager, _iconName) = (texManager, iconName);
        (_iconTex.Texture, _iconTex.Color) = (texManager.GetDummyIconTex(), isActive ? Color.White : Dim);
        (_chapterLabel.Text, _chapterLabel.Object.Active) = (!hasChapter ? "" : isCollabo ? $"{storyNo}" : $"{episodeNo}-{storyNo}", false);
        _collaboStoryTag.Active = hasChapter && isCollabo;
        // A picture that is already loaded appears at once, without a frame of the placeholder.
        OnFrame();
    }

    public void DestroyItem()
    {
        Object.Active = false;
        Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (_iconName is not null && _texManager?.GetIconTexture(_iconName) is { } icon)
            (_iconTex.Texture, _iconName, _chapterLabel.Object.Active) = (icon, null, _chapterLabel.Text.Length > 0);
    }
}
