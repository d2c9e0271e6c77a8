using System.Numerics;

namespace Veylorn;

public sealed partial class PanelCommonDialog
{
    /// <summary>What the title's text names: a sprite, the words themselves (on a plate or bare), a picture's path, or a picture title.</summary>
    public enum TitleType { Texture, CommonBase, TextOnly, SimpleTexture, Prefab, None, Max }

    public enum TextAlignment { Left, Center, Right, Max }
    public enum BannerPosition { Top, Bottom, None, Max }

    /// <summary>A picture out of a bundle, above or below the text.</summary>
    public record struct BannerItem(string _path, string _fileName, Vector2 _size, BannerPosition _pos, string _text = "");

    public const string CautionTitlePrefab = "DialogTitle_Caption_Caution";
    public const string ComposeFailedTitlePrefab = "DialogTitle_Caption_Fail";
    public const string GetFailedTitlePrefab = "DialogTitle_Caption_Fail02";
    public const string FriendInfoTitlePrefab = "DialogTitle_Caption_Friend";
    public const string OpenNewBarTitlePrefab = "DialogTitle_Caption_GachaOpen";
    public const string LogInBonusTitlePrefab = "DialogTitle_Caption_Login";
    public const string PauseTitlePrefab = "DialogTitle_Caption_Pause";
    public const string AriseQuestTitlePrefab = "DialogTitle_Caption_Quest";
    public const string TipsTitlePrefab = "DialogTitle_Caption_Tips";
}
