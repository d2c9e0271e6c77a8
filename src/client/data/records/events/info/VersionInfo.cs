/*
 * Keeps one number for each game table. daGameInfo.FromJSONDictionary fills the answer's version
 * part into a new object that replaces the held one, so numbers are not merged with earlier ones.
 */
namespace Veylorn;

/// <summary>The version of every game table as the server declares it; 0 makes the next load fetch the table.</summary>
public sealed class VersionInfo
{
    /// <summary>
    /// Each field starts at 0, so a table that the answer's version part leaves out counts as one
    /// to fetch, even if an earlier answer had declared its version.
    /// </summary>
    public int
        bundleinfo, charainfo, weaponlist, skilllist, worldinfo, episodeinfo, v3_episodeinfo, v4_episodeinfo,
        questdigest, itemlist, booklist, motionlist, missionlist, repeatmissionlist, battleinfo, bossinfo,
        homelist, supporterskill, subjugationexpeditioninfo, create_weap, explorerinfo, explorerlocation, various,
        servertime, weaponcompose, weaponcomposeevent, teacherdisciple, eventplace, eventbadge, casinoinfo,
        uzuinfo, denju, questroute, enemyinfo, questtree, vignette, gachainfo, spdrama, eventareainfo, coverinfo,
        towerinfo, veypowerinfo, sortieinfo, openseainfo, speedruninfo, heroicskilllist, soundExData, eventPortal,
        medalinfo, totalfavor, buffinfo, runelist, passivelist, extraabilitylist, denju_lblist,
        head_quarter_saying, head_quarter_dialogue, beloved_item, head_quarters_motion, v4_questroute,
        v4_event_badge, sympathy_skilllist, destinyshop, head_quarters_prefab, interior, interiorshop,
        groupexpansion, randomdropbox, totalgroupexpansion, crossworldabilitylist, honor, duelgate;
}
