/*
 * Shows a quest's reward through one of two widgets, a sprite or a texture from a bundle. SetIcon
 * chooses: the awakening icon for a character quest without a reward, the opened box once the
 * reward is won, otherwise a bundle picture if PictureOf knows one, and else the sprite of TypeOf.
 * A reward with nothing to show leaves the present icon alone, so Clear has to be called before
 * the item is reused.
 */
namespace Veylorn;

/// <summary>What a quest gives: the reward itself while it is still to be won, and afterwards its opened box.</summary>
public sealed partial class RewardItemIcon : Component
{
    /// <summary>
    /// The height of each sprite; the width follows from its proportions.
    /// </summary>
    const float IconScaleY = 64;

    [Ui] Sprite _itemIcon;
    [Ui] Picture _AssetBundleTexture;

    /// <summary>
    /// None while nothing is shown; IsEnable and the row's bonus logo depend on it.
    /// </summary>
    IconType _iconType;

    public IconType GetIconType() => _iconType;
    public bool IsEnable() => _iconType is not (IconType.None or IconType.Max);
    public void SetIconColor(float r, float g, float b, float a) => _itemIcon.Color = new(r, g, b, a);
    public void SetIconEnable(bool enable) => _itemIcon.Enabled = enable;

    /// <summary>Before it is used for another quest, which may have nothing to show.</summary>
    public void Clear() => (_iconType, _itemIcon.Object.Active, _AssetBundleTexture.Object.Active) = (IconType.None, false, false);

    public void SetIcon(QuestDigest? questDigest, bool isClosed)
    {
        if (questDigest is not null)
            SetIcon(0, questDigest.reward_data, questDigest.type, isClosed);
    }

    /// <param name="isClosed">The reward is not won yet.</param>
    public void SetIcon(int questId, RewardBoxData? rewardBoxData, QuestType questType, bool isClosed)
    {
        // The pattern takes in a missing reward as well as None and Max. The icon is dimmed to
        // half once won.
        if (questType == QuestType.Chara && rewardBoxData?.box is null or TreasureType.None or TreasureType.Max)
            ShowSprite(IconType.AbilityArousal, isClosed ? 1 : 0.5f);
        else if (rewardBoxData is not { } reward)
            return;
        else if (!isClosed)
            ShowSprite(OfGrade(IconType.TreasureBoxOpen_Normal, reward.box));
        else if (PictureOf(reward) is var (folder, name))
            ShowPicture(reward.type == TreasureBoxType.event_point ? IconType.Point_Story : IconType.AssetBundleIcon, folder, name);
        else
            ShowSprite(TypeOf(reward), itemId: reward.id);
    }

    /// <summary>
    /// Null sends SetIcon on to a sprite. Points with id 0 have no picture of their own and end as
    /// the Point_Story sprite.
    /// </summary>
    static (string Folder, string Name)? PictureOf(RewardBoxData reward) => reward.type switch
    {
        TreasureBoxType.event_point when reward.id != 0 => ("MopUp", DataManager.gameinfo.cover?.point_list?.GetIcon(reward.id, CoverPoint.IconSize.Size_M) ?? ""),
        TreasureBoxType.item when daItem.IsAssetBundleIconItem(reward.id) => ("Item", daItem.GetIconName(reward.id, daItem.IconSize.Size_M)),
        TreasureBoxType.honor_phrase => ("Item", "Main_Icon01_Phrase_01"),
        TreasureBoxType.honor_plate => ("Item", "Main_Icon01_Plate_01"),
        _ => null,
    };

    void ShowPicture(IconType type, string folder, string name)
    {
        // Clear also resets the type, so the new one is set after it.
        Clear();
        _iconType = type;
        _AssetBundleTexture.LoadTextureFromBundle(folder, name, Object);
    }

    void ShowSprite(IconType type, float brightness = 1, int itemId = 0)
    {
        // Leaves before Clear, so a grade out of range doesn't wipe what is shown.
        if (type == IconType.None)
            return;
        Clear();
        (_iconType, _itemIcon.Object.Active, _itemIcon.Enabled) = (type, true, true);
        (_itemIcon.SpriteName, _itemIcon.Color) = (SpriteOf(type, itemId), new(brightness, brightness, brightness));
        // Width and height must be the sprite's own before they are scaled: 96×128 becomes 48×64.
        // The 1 guards against a height of 0.
        _itemIcon.SetPixelSize();
        _itemIcon.SetSize((int)(IconScaleY * _itemIcon.Width / Math.Max(_itemIcon.Height, 1)), (int)IconScaleY);
    }
}
