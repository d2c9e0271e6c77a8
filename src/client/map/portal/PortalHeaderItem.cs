/*
 * Builds one titled section of the portal as a column of PortalQuestItem rows, each placed by its
 * index below the title. Initialize hands each row its quest, or null for the spare last row, and
 * returns the height that the section takes up.
 */
namespace Veylorn;

/// <summary>A section of quests under its title. While it has room, its last row says what would stand there.</summary>
public sealed class PortalHeaderItem : Component
{
    public enum HeaderType { FavoriteQuest, PlayedQuest }

    const float TitleHeight = 44;

    public static readonly Color PlayedColor = new(0x14 / 255f, 0x82 / 255f, 0xEA / 255f);

    [Ui] Label _title;
    [Ui] Sprite _base;

    /// <returns>Its height.</returns>
    public float Initialize(PanelPortal portal, List<QuestDigest> quests, HeaderType type)
    {
        _title.Text = type == HeaderType.FavoriteQuest ? "我的最愛關卡" : "最近遊玩關卡";
        if (type == HeaderType.PlayedQuest)
            _base.Color = PlayedColor;
        // Below MostFavorites there is one row more than quests, and ElementAtOrDefault gives null
        // for it.
        var rows = quests.Count < PanelPortal.MostFavorites ? quests.Count + 1 : quests.Count;
        for (var i = 0; i < rows && Resources.Instantiate<PortalQuestItem>("2D/Prefab/Map/Ver3/Portal/PortalBannerFavoriteItem", Object) is { } row; i++)
        {
            (row.Object.Name, row.Object.LocalY) = ($"{i:D2}_PortalBannerFavoriteItem", -TitleHeight - (i + 0.5f) * PortalQuestItem.Height);
            row.Initialize(portal, quests.ElementAtOrDefault(i), type);
        }
        // Two rows give 44 + 2 * 96 + 6 = 242.
        return TitleHeight + rows * PortalQuestItem.Height + 6;
    }
}
