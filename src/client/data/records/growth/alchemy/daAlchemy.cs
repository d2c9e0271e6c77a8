namespace Veylorn;

/// <summary>Makes a new weapon card of five others: recipes, prices, and what the player has chosen.</summary>
public sealed partial class daAlchemy
{
    public const int AlchemyMaterialNum = 5;

    /// <summary>The player level that opens alchemy.</summary>
    public const int AlchemyOpenPlayerRank = 50;

    /// <summary>The picture of the character who does the alchemy, and where it lies.</summary>
    public const string AlchemyTopBaseCharaTextureName = "cha_2d_wholeLong_13210";
    public const string AlchemyAssetBundleShortPath = "Trimmed_WholeLong";
    public const string AlchemyAssetBundlePath = "Bundle/Trimmed_WholeLong";

    /// <summary>The main quest behind which alchemy opens.</summary>
    public int UsableQuestId = 211115;

    /// <summary>Null until loaded.</summary>
    public AlchemyData? weapon_compose;

    public void FromJSONDictionary(Dictionary<string, object?> dic) => Json.ToObject(this, dic);

    public bool IsAlchemyOpen()
    {
        if (DataManager.quest.nextMainQuest is not { } next)
            return true;
        var opening = DataManager.episode.getEpisodeDesc(UsableQuestId);
        var reached = DataManager.episode.getEpisodeDesc(next.quest_id);
        return opening is not null && reached is not null && opening.IsBefore(reached)
            || DataManager.user.player?.lv >= AlchemyOpenPlayerRank;
    }

    /// <summary>Gold for one material.</summary>
    public int GetBaseGold(int rarity) => AlchemyData.GoldOf(weapon_compose?.gold, rarity);

    public AlchemyRecipeData[]? GetAlchemyNormalRecipes() => weapon_compose?.GetAlchemyRecipes();
    public int GetValidRecipeNum() => weapon_compose?.GetValidRecipeNum() ?? 0;

    /// <summary>The running event's recipes first, then the usual ones.</summary>
    public List<AlchemyRecipeData?> GetAllRecipes()
    {
        var now = DataManager.alchemyEvent.GetNowAlchemyEventData();
        return [.. now?.GetValidRecipeNum() > 0 ? now.recipe! : [], .. GetAlchemyNormalRecipes() ?? []];
    }

    /// <summary>What the menus show as a badge; counted whenever the player's weapon cards change.</summary>
    public int GetCreatableRecipeNum() => DataManager.clientData.creatableRecipe;
}
