/*
 * Picks logo, colours and title from the banner's type and its quest. Describe makes the choice
 * without touching the component; Initialize applies it and keeps the banner, which SelectChain
 * later sends to the parent. startAnimation plays the scale tween, and finishStoryBannerAnimation
 * tells the parent when the tween's direction is reverse.
 */
namespace Veylorn;

/// <summary>The table's banner of a story's next quest, or the one that unfolds all stories of a kind.</summary>
public sealed class TopBannerChain : Component
{
    /// <param name="Plate">Null keeps the template's colour.</param>
    sealed record Look(string Logo, Color? Plate, Color Outline, string Sprite = "");

    static readonly Look Chain = new("Reward_gui_Drama_Camp", new(0.6f, 1, 1), new(0, 0.12f, 0.63f));
    static readonly Look Side = new("Reward_gui_Drama_Special", new(1, 0.09f, 0.09f), new(0.39f, 0, 0));
    /// <summary>
    /// Static fields are set from top to bottom: Main reads Side.Outline and Collabo copies Main,
    /// so this order must stay.
    /// </summary>
    static readonly Look Main = new("Reward_gui_Drama_Main", null, Side.Outline, "banner_Common_Slice_03");
    static readonly Look Collabo = Main with { Plate = new(0.68f, 0.35f, 0), Outline = new(0.28f, 0.15f, 0) };

    [Ui] Sprite _bannerBase, _logoTex;
    [Ui] Label _questTitle;
    [Ui] Tween _tweenScale;

    SceneObject? _parentObj;
    BannerInfo _info = new();

    public BannerType getBannerType() => _info.type;
    public void startAnimation(bool play) => _tweenScale.Play(play ? TweenDirection.Forward : TweenDirection.Reverse);

    public void Initialize(SceneObject parentObj, BannerInfo info)
    {
        (_parentObj, _info) = (parentObj, info);
        var (look, title) = Describe(info);
        (_logoTex.SpriteName, _questTitle.Text, _questTitle.EffectColor, _bannerBase.Color) = (look.Logo, title, look.Outline, look.Plate ?? _bannerBase.Color);
        // Main and Collabo name a sprite; the other looks leave the present one in place.
        if (look.Sprite != "")
            _bannerBase.SpriteName = look.Sprite;
    }

    static (Look, string) Describe(BannerInfo info)
    {
        var quest = DataManager.quest.findDigest(info.quest_id);
        if (info.type == BannerType.ChainQuestTab)
            return (Chain with { Plate = null }, "連鎖故事");
        // A missing quest is treated like a tab and gets a heading without a number. ChainQuestTab
        // is settled above and needs no quest.
        if (info.type == BannerType.SideStoryTab || quest is null)
            return info.type == BannerType.CollaboStory ? (Collabo, "合作故事") : (Side with { Plate = null }, "外傳");
        if (quest.type == QuestType.Campaign)
        {
            DataManager.episode.getCampaginIndex(quest.quest_id, out var chapter, out var story);
            return (Chain, $"{chapter}-{story}. {quest.name}");
        }
        var episode = DataManager.episode.getEpisodeDesc(quest.quest_id) ?? new();
        // The numbers are counted from 0: index 0 and step 2 read 1-3. For a side story, id 305
        // gives 305 % 100 + 1 = 6, so step 0 reads 6-1. A main quest keeps the Main look even
        // under a CollaboStory banner.
        return quest.type == QuestType.Main ? (Main, $"{episode.index + 1}-{episode.step + 1}. {quest.name}")
            : info.type == BannerType.CollaboStory ? (Collabo, $"{episode.step + 1}. {quest.name}")
            : (Side, $"{episode.id % 100 + 1}-{episode.step + 1}. {quest.name}");
    }

    void SelectChain() => _parentObj?.Send("SelectBanner", _info);

    void finishStoryBannerAnimation()
    {
        if (_tweenScale.Direction == TweenDirection.Reverse)
            _parentObj?.Send(nameof(finishStoryBannerAnimation));
    }
}
