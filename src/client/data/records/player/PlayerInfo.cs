/*
 * Holds the client's picture of the logged-in player in plain fields. CreateDefault fills the few
 * values a user starts with, and DeepCopy takes a snapshot that can be compared with the live
 * object later. The form arrays exist from construction on and must not be set to null, because
 * DeepCopy reads them without a check; the card, item, weapon and buff arrays may be null. A new
 * field that holds a reference needs a decision in DeepCopy: copy it, clear it or share it.
 */
namespace Veylorn;

/// <summary>The logged-in player: profile, counters, cards, items and formations, as the server last told them.</summary>
public sealed partial class PlayerInfo
{
    public const string INIT_COMMENT = "請多指教";

    public string? name;
    public string? heroName;
    public string? comment;
    public int favorite;
    public string? open_id;
    public string? birth_year;
    public string? birth_month;
    public string? year_month;
    public int amount;
    public int lv;
    public int disp_exp;
    public int next_exp = 10000;
    public int friendCnt;
    public int friendMax;
    public int staminaMax;
    public int stmRefillTime;
    /// <summary>AP held above the maximum.</summary>
    public int staminaOver;
    public int powerMax;
    public int pwrRefillTime;
    public int mission;
    public int costMax;
    public int cardMax;
    public int ringCardMax;
    public int tutorial;
    public int startsale_expire;
    public int veylorn_power;
    public CardInfo[]? card;
    public long[] mainForm = PartyForm.EmptySlots(PartyForm.MainNum);
    public long[] subForm = PartyForm.EmptySlots(PartyForm.SubNum);
    public long[] supportersMain = PartyForm.EmptySlots(PartyForm.MainNum);
    public long[] supportersSub = PartyForm.EmptySlots(PartyForm.SubNum);
    public int heroicSkill = -1;
    public PartyForm[] forms = PartyForm.CreateSet();
    public int nowFormIdx;
    public int curPartyType;
    public long cardIdx;
    public PlayerItemData[]? item;
    public PlayerWeaponItemData[]? weaponItem;
    public int soulStone;
    public int[]? ownedCard;
    public int campaign;
    public int presentCnt;
    public int clientFlag;
    public int optionFlag;
    public CharaResultInfo? composeInfo;
    public LimitedParam? limited_param;
    public PresentInfo[]? presentList;
    CardProgress[]? _cardProgress;
    int[]? drama_list;
    public string? chat_exid;
    public PartyDeck? deck;
    public bool accept_disciple;
    public bool only_friend_disciple;
    public PlayerBuffData[]? buff;
    public int uzuLastRefilledScheduleId;
    public int uzuLastUpdateTime;
    public int uzu_key;
    public int uzuFormIdx;
    public int tower_ticket;
    /// <summary>
    /// Starts at -1, which is no valid array index, whereas nowFormIdx and uzuFormIdx start at 0.
    /// </summary>
    public int towerFormIdx = -1;
    public bool is_gunki_enable;
    public bool is_mira_help_enable;
    public bool is_mira_episode_enable;
    public GroupExpansionCharaLv[]? charaGroupExpansionLvs;
    public OwnHelperData? ownHelper;
    public PlayerHonorData? honor;

    public bool RequestedAccountDeleteFlag { get; set; }

    /// <summary>What a user has before the server knows anything about them.</summary>
    public void CreateDefault()
    {
        // Only these fields are set, so on an object already in use the others keep their values.
        // On a fresh one next_exp stays at the 10000 of its initialiser.
        lv = 1;
        name = "default";
        friendMax = 1;
        staminaMax = 15;
        costMax = 10;
        cardMax = 20;
        ringCardMax = 0;
    }

    /// <summary>A snapshot for before-and-after comparisons; whatever no comparison needs stays at its first value.</summary>
    public PlayerInfo DeepCopy()
    {
        // The shallow copy takes over every value, but its references still point at the live
        // objects. What is neither replaced nor cleared below, such as presentList or composeInfo,
        // stays shared, and a change inside it shows in both.
        var copy = (PlayerInfo)MemberwiseClone();
        copy.card = CopyAll(card, c => c.DeepCopy());
        copy.mainForm = [.. mainForm];
        copy.subForm = [.. subForm];
        copy.supportersMain = [.. supportersMain];
        copy.supportersSub = [.. supportersSub];
        copy.forms = Array.ConvertAll(forms, form => form.DeepCopy());
        copy.item = CopyAll(item, i => i.DeepCopy());
        copy.weaponItem = CopyAll(weaponItem, i => i.DeepCopy());
        copy.ownedCard = (int[]?)ownedCard?.Clone();
        copy.buff = CopyAll(buff, b => b.DeepCopy());
        copy.charaGroupExpansionLvs = CopyAll(charaGroupExpansionLvs, lv => lv.DeepCopy());
        copy.ownHelper = ownHelper?.DeepCopy();
        copy.honor = honor is null ? null : new(honor);

        // These are emptied in the copy only. A comparison that reads one of them would set null,
        // 0 or false against the live value, so a field must leave these lines before a comparison
        // can use it.
        copy.comment = copy.birth_year = copy.birth_month = copy.year_month = null;
        copy.favorite = copy.amount = copy.startsale_expire = copy.veylorn_power = copy.optionFlag = 0;
        copy.accept_disciple = copy.only_friend_disciple = copy.RequestedAccountDeleteFlag = false;
        copy.deck = null;
        return copy;

        // Keeps null arrays null and null entries at their positions, so that indexes in the copy
        // match those in the source.
        static T[]? CopyAll<T>(T[]? source, Converter<T, T> copyOne) where T : class =>
            source is null ? null : Array.ConvertAll(source, one => one is null ? one! : copyOne(one));
    }
}
