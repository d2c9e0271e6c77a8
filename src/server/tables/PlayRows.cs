using System.Text.Json.Nodes;

namespace Veylorn.Server;

// What only the server knows of the world; the files in "world/play".

/// <summary>One chapter's battle. Waves are written as the client reads them; a chapter without waves is a story only.</summary>
public sealed class BattleRow
{
    public int quest, chapter = 1, bgm;
    public JsonObject[] waves = [];
    public JsonObject? rule, conditions;
    /// <summary>The file in "play/drama" with the chapter's scenes.</summary>
    public string? drama;
    /// <summary>What may fall beside the quest's own treasures, each with its chance in percent.</summary>
    public Drop[] drops = [];
    /// <summary>The player's experience for a win, in place of what its AP would bring.</summary>
    public int? exp;
    /// <summary>The share of its battles, in percent, in which the drops fall twice as readily. With any, the first one is such a battle.</summary>
    public int lucky;
    /// <summary>Who speaks after a win.</summary>
    public LastWord? last_word;
}

public sealed class LastWord
{
    public int cid;
    public string text = "";
}

public sealed class Drop
{
    public int percent = 100;
    public ItemRef item = new();
}

public sealed class NewcomerRow
{
    public NewCard[] cards = [];
    public ItemRef[] items = [], tutorial_reward = [];
    /// <summary>By character: the level with which those whom the first story brings have come so far on their own.</summary>
    public Dictionary<int, int> joins = [];
    /// <summary>The characters that the tutorial's lottery gives.</summary>
    public int[] tutorial_draw = [];
    public int stones, tutorial_quest;
    /// <summary>The tutorial's step at which a player begins; 257 leaves it out.</summary>
    public int tutorial;
    /// <summary>The first main quest of the first generation, and those of the fourth; 0 for none.</summary>
    public int first_quest;
    public PlaceRow[] places = [];
}

public sealed class NewCard
{
    public int cid;
    /// <summary>One above the highest fills that level's experience too.</summary>
    public int lv = 1;
    /// <summary>Beyond what that level needs: friends who differ here don't all reach the next one in the same battle.</summary>
    public int exp;
    /// <summary>Points on the weapon of a helper.</summary>
    public int weaponAttack, weaponCritical, weaponGuard;
}

/// <summary>How players and characters grow.</summary>
public sealed class LevelRow
{
    public int max_lv = 200, first_exp = 50, more_exp = 20;
    public int ap = 20, ap_step = 1, cost = 60, cost_step = 1, friends = 30, souls = 3;
    /// <summary>What a character's HP and attack gain with each level, in percent of the first level's.</summary>
    public int growth = 4;
    /// <summary>What a won battle brings for each AP that its entry cost.</summary>
    public int exp_per_ap = 10, chara_exp_per_ap = 100, gold_per_ap = 100;
    /// <summary>What a character is worth as food, from rarity 1 up; each level above the first adds 1000.</summary>
    public int[] food_exp = [];
    /// <summary>By curve, what each level from the second up needs in all.</summary>
    public int[][] curves = [];
}

/// <summary>A player whom the server plays itself: a helper in battles, and a friend.</summary>
public sealed class PersonRow
{
    public int uid, lv = 1;
    public string name = "", comment = "";
    public NewCard card = new();

    /// <summary>Stands behind the card, if it has level 40.</summary>
    public NewCard? supporter;
    /// <summary>How often the supporter has broken its level cap.</summary>
    public int supporter_breaks;
    public Temper temper;

    /// <summary>Is met as a student, and never offered as a helper to strangers.</summary>
    public bool is_newcomer;
}

/// <summary>An offer of the item shop, named as the client reads it.</summary>
public sealed class OfferRow
{
    public int goods_id, start = -1, end = -1, limit = -1, price, bought, priority;
    public string title = "", text = "", img = "", url = "";
    public ItemRef[] item_list = [];
    public bool to_present_box;

    /// <summary>Its period is the week, and its limit begins anew with each.</summary>
    public bool weekly;

    /// <summary>It arrives when this quest has been finished.</summary>
    public int after;
}
