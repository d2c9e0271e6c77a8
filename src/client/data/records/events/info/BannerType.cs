/*
 * Numbers the destinations of a banner and the platforms that show it. Some destinations share a
 * value, so comparisons and switches cannot tell them apart: Gacha equals PremiumGacha, and
 * Information equals InfoApp. In BannerTarget, Both is 3, the bits of iOS (1) and Android (2)
 * together.
 */
namespace Veylorn;

/// <summary>What an event banner opens.</summary>
public enum BannerType
{
    Unknown = 0, Gacha = 1, PremiumGacha = 1, CompMapEvent = 2, RaidBoss = 3, SpecialQuest = 4, ChainQuest = 5,
    Information = 6, InfoApp = 6, InfoExt = 7, Shop = 8, Compose = 9, Present = 10, SideStory = 11,
    CollaboStory = 12, Mission = 13, Casino = 14, RingShop = 15, Conquest = 16, ConquestShop = 17, MainStory = 18,
    ChainQuestTab = 19, SideStoryTab = 20, ExpUp = 21, CharaQuestJump = 22, Uzu = 23, SearchMaterial = 24,
    Alchemy = 25, SpeedRun = 26, Sortie = 27, TotalWar = 28, Legend1Area = 29, Legend2Area = 30, EventArea = 31,
    CollaboArea = 32, WeekArea = 33, ChallengeArea = 34, MedalHuntShop = 35, PastArea = 36, Mission1 = 37,
    Mission2 = 38, GrandSagaArea = 39, CharacterQuestList = 40, MiraEpisode = 41, AnniversaryArea = 42,
    /// <summary>
    /// Max is one above the last kind and has to move up when a kind is added.
    /// </summary>
    NewRaidBoss = 43, DestinyShop = 44, Max = 45,
}

/// <summary>The platforms that show a banner.</summary>
public enum BannerTarget { iOS = 1, Android = 2, Both = 3 }
