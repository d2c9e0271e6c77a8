/*
 * Fills one row of a quest list with a plate, tint, logo, chapter and numbered title chosen by the
 * kind of story. Initialize must run before a tap can be served, since OnTouch takes the area and
 * place from the digest stored there.
 */
namespace Veylorn;

/// <summary>A story's quest; a tap leads to its town.</summary>
public sealed class QuestJumpListItem : Component
{
    public enum ItemType { ChainStory, SideStory, CollaboStory, SecretStory }

    /// <summary>
    /// Indexed by ItemType, so the order here must follow the enum.
    /// </summary>
    static readonly Color[] Tints = [Tint(73, 155, 191), Tint(178, 68, 69), Tint(96, 50, 10), Tint(25, 62, 0)];

    [Ui] Sprite _bannerBase, _logoTex, _spriteDeco;
    [Ui] Label _questTitle, _chapter;

    QuestDigest _questDigest;

    static Color Tint(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f);

    public void Initialize(ItemType type, QuestDigest quest)
    {
        (_questDigest, _bannerBase.SpriteName, _spriteDeco.Color) = (quest, $"Story_Plate_0{(int)type + 1}", Tints[(int)type]);
        (_logoTex.Object.Active, _logoTex.SpriteName) = (type != ItemType.SecretStory, type == ItemType.ChainStory ? "Story_Text_02" : "Story_Text_03");
        _chapter.Text = type == ItemType.SecretStory ? daQuest.GetHeroStory(quest.hero, quest.accompany_hero) : "";
        DataManager.episode.getCampaginIndex(quest.quest_id, out var chain, out var link);
        // Without an episode description, and for a secret story, the prefix is empty and the bare
        // name shows. A side story with id 203 and step 0 gets "4-1. ".
        _questTitle.Text = (type, DataManager.episode.getEpisodeDesc(quest.quest_id)) switch
        {
            (ItemType.ChainStory, not null) => $"{chain}-{link}. ",
            (ItemType.SideStory, { } at) => $"{at.id % 100 + 1}-{at.step + 1}. ",
            (ItemType.CollaboStory, { } at) => $"{at.step + 1}. ",
            _ => "",
        } + quest.name;
    }

    void OnTouch()
    {
        Sfx.Play("SE_FIX");
        SequenceManager.GoToPlace(_questDigest.area_id, _questDigest.place_id);
    }
}
