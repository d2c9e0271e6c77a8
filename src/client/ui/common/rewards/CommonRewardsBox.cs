/*
 * Lays out rewards as framed icons in a grid. Initialize must come first, as it brings the picture
 * cache and the placeholder that Fill hands to each icon. SetRewards then fills, adds or destroys
 * frames so that _itemIconList follows the rewards, and has the grid arrange them.
 */
namespace Veylorn;

/// <summary>Framed icons of rewards under a heading, as many as there are.</summary>
public sealed class CommonRewardsBox : Component
{
    const int FrameDepth = 20, IconDepth = 30;

    [Ui] SceneObject _nullTag;
    [Ui] Label _tagLabel;
    [Ui] Sprite _baseSprite;
    [Ui] Panel _scrollPanel;
    [Ui] Grid _rewardGrid;

    readonly List<ItemIconFrame> _itemIconList = [];
    CardResourceManager? _resourceManager;
    Texture? _dummyIcon;

    public void Initialize(CardResourceManager resourceManager) => (_resourceManager, _dummyIcon) = (resourceManager, resourceManager.GetDummyIconTex());

    public void SetRewards(string? tagTitle, ItemDetail?[]? rewards, int depth, float iconScale, int baseHeight)
    {
        _baseSprite.Height = baseHeight;
        SetRewards(tagTitle, rewards, depth, iconScale);
    }

    /// <summary>Frames that are there already are used again.</summary>
    public void SetRewards(string? tagTitle, ItemDetail?[]? rewards, int depth, float iconScale)
    {
        _tagLabel.Text = tagTitle ?? "";
        _nullTag.Active = !string.IsNullOrEmpty(tagTitle);
        _scrollPanel.Depth = depth;
        // Null leaves the icons of the last call standing, while an empty array removes them all.
        if (rewards is null)
            return;
        // Missing entries are dropped before counting, so the indexes have no gaps: from A, null,
        // B, the reward B gets index 1.
        ItemDetail[] shown = [.. rewards.OfType<ItemDetail>()];
        // iconScale reaches new frames only; one that is used again keeps the scale it was made
        // with.
        for (var i = 0; i < shown.Length; i++)
            if ((i < _itemIconList.Count ? _itemIconList[i] : AddFrame(iconScale)) is { } frame)
                Fill(frame, i, shown[i]);
        // With 5 frames and 3 rewards, the last two are destroyed here and then taken off the list
        // by RemoveRange(3, 2).
        foreach (var frame in _itemIconList.Skip(shown.Length))
            frame.Object.DestroyNow();
        // Both arguments are clamped because the list can be shorter than the rewards when a frame
        // could not be made: 2 frames for 3 rewards give RemoveRange(2, 0), which removes nothing.
        _itemIconList.RemoveRange(Math.Min(shown.Length, _itemIconList.Count), Math.Max(0, _itemIconList.Count - shown.Length));
        _rewardGrid.Reposition();
    }

    ItemIconFrame? AddFrame(float scale)
    {
        if (ItemIconFrame.Create(_rewardGrid.Object) is not { } frame)
            return null;
        frame.Object.LocalScale = frame.Object.LocalScale with { X = scale, Y = scale };
        frame.SetDepth(FrameDepth);
        // Only a frame that holds an icon enters the list. Fill relies on this when it uses Child
        // and its component without a test.
        if (frame.AddChild("2D/Prefab/Common/CommonItemIconExtend")?.Get<CommonItemIconExtend>() is null)
        {
            frame.Object.DestroyNow();
            return null;
        }
        _itemIconList.Add(frame);
        return frame;
    }

    void Fill(ItemIconFrame frame, int index, ItemDetail reward)
    {
        // The grid goes by names.
        frame.Object.Name = $"{index:D2}_{nameof(ItemIconFrame)}";
        var icon = frame.Child!.Get<CommonItemIconExtend>()!;
        icon.Initialize(reward, cleared: false, _resourceManager, _dummyIcon, forceShowNum: true);
        icon.SetDepth(IconDepth);
    }
}
