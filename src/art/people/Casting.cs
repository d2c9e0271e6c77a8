/*
 * Turns an id, and what is known of it, into a finished CharacterRecipe; CharacterRecipe.Of makes
 * one Casting and calls Recipe on it once. Sex comes first, then build, age and temper, and from
 * these the face, hair and clothes follow. Chance comes from three seeded streams, so the order of
 * the draws is part of the result: a draw added, dropped or moved changes whatever is drawn later
 * from the same stream. A second call of Recipe on the same object would go on in the streams and
 * give somebody else.
 */
namespace Veylorn.Art;

/// <summary>Chooses a character's looks: face and hair follow their name, clothes their id, job, home and rarity.</summary>
sealed class Casting(int id, CharacterTraits? known)
{
    // Characters that are common at the end of women's names, where the tables don't say more.
    const string WomensNames = "菈拉娜莉麗絲雅妮蒂琳薇音亞莎露莎娃美香花姬妃娘婭愛瑪菲蕾芙妲蘿兒莓櫻雪月鈴葵百合緹潔希茉黛安瑟依奈優";

    // With this number the first heroes come out as one would draw them.
    const string Take = " 149911";

    /// <summary>
    /// Picked from by a seeded stream, as are the hair and eye colours: adding, removing or moving
    /// an entry can recolour people who already exist.
    /// </summary>
    static readonly uint[] Skins = [0xFFE3CF, 0xFFE9D9, 0xFBD8BB, 0xF6CBA6, 0xE2AC82, 0xBE8359, 0x94603F];
    static readonly uint[] HairColors =
        [0x6B4630, 0x9C5F34, 0xD98A3D, 0xF4CE6B, 0xFBE7A8, 0x3B3450, 0x54607F, 0xE9EDF7, 0xB93C3E, 0xF08FA9, 0x6FB7D8, 0x7B66C9, 0x5BAA8B, 0xF2A65E, 0x8C4B6E];
    static readonly uint[] EyeColors = [0x3C79D8, 0x3E9E63, 0x9A5B2C, 0xD8912A, 0x8A55C9, 0xCF3F5C, 0x2BA6A4, 0x5A6FA8];

    /// <summary>Main, second and leather colour for each home; the row's other half is for its other people.</summary>
    static readonly uint[][] HomeColors =
    [
        [0x3566C4, 0xF4EBD6, 0x7B4B2E, 0xC94545, 0x34406E, 0x6B4428],
        [0xD44A47, 0x38456F, 0x7A4A2C, 0x2F8F86, 0xF6E7C4, 0x80502E],
        [0x3E8E55, 0xEADDB4, 0x6E4527, 0xE0A33A, 0x4B5F3C, 0x7D5230],
        [0x7B55C0, 0xF1E4F4, 0x5A3A58, 0x3F86C9, 0x3C3563, 0x64425C],
        [0xE58A36, 0x5B4636, 0x74472A, 0x4C7FB8, 0xF7EAD0, 0x7D4D2E],
        [0x2FA0B5, 0xF3F6F3, 0x5B5068, 0xE56F86, 0x35557A, 0x76504A],
        [0xD85F8C, 0xFFF0EA, 0x6F4148, 0x51A07B, 0x5D3F63, 0x744B35],
        [0x4A5775, 0xD9C08A, 0x523A35, 0x9E3B4E, 0x2F3650, 0x5C4038],
    ];

    readonly CharacterTraits _traits = known ?? Guess(id);
    /// <summary>
    /// The name seeds the person, so ids that share a name start from the same stream. Without a
    /// name the id takes its place, or all the nameless would look alike.
    /// </summary>
    readonly Random _person = new(Chance.Seed(known is { Name.Length: > 0 } ? known.Name + Take : $"person {id}"));
    /// <summary>
    /// A stream of its own for chin, nose and mouth width, and for the age and temper of strangers,
    /// so that draws for these don't shift skin, hair or eyes.
    /// </summary>
    readonly Random _face = new(Chance.Seed($"face {(known is { Name.Length: > 0 } ? known.Name : id)}"));
    /// <summary>
    /// Seeded by the id alone, so one person under two ids can wear different clothes.
    /// </summary>
    readonly Random _outfit = new(Chance.Seed($"outfit {id}"));

    /// <summary>
    /// Stands in when there are no traits at all; the same id starts from the same seed each time.
    /// </summary>
    static CharacterTraits Guess(int id)
    {
        var chance = new Random(Chance.Seed($"who {id}"));
        // Next leaves out its upper bound, so this gives 0 to 4, Warrior to Knight, and never Any.
        var job = (Job)chance.Next(5);
        // Home falls in 0 to 7, one for each row of HomeColors, and rarity in 3 to 5. Ids from
        // 90000 up count as enemies, which makes Recipe ask Beast for a creature.
        return new("", job, ArmOf(job), chance.Next(8), chance.Next(3, 6), IsEnemy: id >= 90000);
    }

    static Arm ArmOf(Job job) => job switch { Job.Archer => Arm.Bow, Job.Wizard => Arm.Wand, Job.Healer => Arm.Staff, Job.Knight => Arm.Spear, _ => Arm.Sword };

    public CharacterRecipe Recipe()
    {
        var role = Cast.Find(_traits.Name);
        // Runs even where the cast tells the sex, because it draws from _person; skipping it would
        // shift build, skin and hair for those people.
        var isWoman = IsWoman();
        if (role?.Sex is { } told)
            isWoman = told == Sex.Woman;
        // Men who are knights are sturdy without a draw. For others there are five places: men
        // have Usual in three of them, women have Usual in two and Slim in two.
        var build = _traits.Job == Job.Knight && !isWoman ? Build.Sturdy
            : _person.Pick(Build.Child, Build.Slim, Build.Usual, Build.Usual, isWoman ? Build.Slim : Build.Usual);
        // A listed age overrules the drawn build: a child gets Build.Child, and an older one who
        // drew Child becomes Slim. Sturdy stays as it is.
        if (build != Build.Sturdy && role is not null)
            build = role.Value.Age == Age.Child ? Build.Child : build == Build.Child ? Build.Slim : build;
        // Inside this pattern known is the cast's role, not the constructor's parameter. For
        // strangers the age has to agree with the build, so only Slim and Usual draw one.
        var (age, temper) = role is { } known ? (known.Age, known.Temper)
            : (build switch { Build.Child => Age.Child, Build.Sturdy => Age.Grown, _ => _face.Pick(Age.Young, Age.Young, Age.Grown, Age.Old) }, (Temper)_face.Next(Cast.Features.Length));
        var face = Face(isWoman, build, age, Cast.Features[(int)temper]);
        // Set after Face has drawn a mark of its own, so a listed mark leaves the draws for ears
        // and hair where they were.
        if (role?.Mark is { } mark)
            face = face with { Mark = mark };
        // Must come after Face, since both draw from _person. Old hair goes 0.7 of the way to a
        // pale grey, other hair keeps its colour, and one in three gets a tuft.
        var hair = new Hair(
            _person.Pick(Enum.GetValues<Fringe>()),
            isWoman ? _person.Pick(HairShape.Bob, HairShape.Long, HairShape.Waves, HairShape.Ponytail, HairShape.Twintails, HairShape.Braid, HairShape.Buns, HairShape.Curls, HairShape.Long)
                : _person.Pick(HairShape.Short, HairShape.Spiky, HairShape.Short, HairShape.LowTail, HairShape.Curls, HairShape.Crop, HairShape.Spiky),
            Palette.Hex(_person.Pick(HairColors)).Mix(Palette.Hex(0xECE8EC), age == Age.Old ? 0.7f : 0),
            _person.Next(3) == 0);
        // Beast draws from _person last, so being an enemy changes nothing else about the looks.
        // Shield colours are filled in for everybody, whatever their job.
        return new(id, _traits.Job, _traits.Arm, _traits.Rarity, _traits.Home, isWoman ? Sex.Woman : Sex.Man, build, face, hair, Dress(isWoman), _traits.IsEnemy ? Beast() : Creature.None, _traits.Thing,
            _traits.IsBoss)
        {
            Weapon = WeaponLooks.ColorsOf(_traits.Weapon ?? WeaponLooks.UsualOf(_traits.Arm)), Shield = WeaponLooks.ColorsOf(WeaponLooks.UsualOf(Arm.Shield)),
        };
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so their order is the order of the draws. A
    /// sturdy build takes bold brows without drawing. Mouth width is 0.85, 0.97, 1.09 or 1.21.
    /// Three in five have no mark, and three in four have round ears.
    /// </summary>
    Face Face(bool isWoman, Build build, Age age, (EyeShape[] Eyes, BrowShape[] Brows, MouthShape[] Mouths) temper) => new(
        Palette.Hex(_person.Pick(Skins)), age,
        age switch
        {
            Age.Child => Chin.Round,
            Age.Young => _face.Pick(Chin.Pointed, Chin.Pointed, isWoman ? Chin.Round : Chin.Long),
            _ => isWoman ? _face.Pick(Chin.Round, Chin.Long) : _face.Pick(Chin.Broad, Chin.Broad, Chin.Long),
        },
        _person.Pick<EyeShape>(temper.Eyes), Palette.Hex(_person.Pick(EyeColors)), build == Build.Sturdy ? BrowShape.Bold : _person.Pick<BrowShape>(temper.Brows),
        age switch
        {
            Age.Child => _face.Pick(NoseShape.Dot, NoseShape.Button),
            Age.Young => _face.Pick(NoseShape.Dot, NoseShape.Button, NoseShape.Pointed),
            _ => _face.Pick(isWoman ? NoseShape.Pointed : NoseShape.Broad, NoseShape.Long, NoseShape.Button),
        },
        _person.Pick<MouthShape>(temper.Mouths), 0.85f + _face.Next(4) * 0.12f,
        _person.Next(5) < 3 ? FaceMark.None
            : age >= Age.Grown && !isWoman ? _person.Pick(FaceMark.Beard, FaceMark.Scar, FaceMark.Moustache, FaceMark.Glasses, FaceMark.Patch)
            : _person.Pick(FaceMark.Freckles, FaceMark.Glasses, FaceMark.Mole, FaceMark.Paint, FaceMark.Freckles),
        _person.Next(4) > 0 ? EarShape.Round : _person.Pick(EarShape.Pointed, EarShape.Pointed, EarShape.Fox, EarShape.Horns));

    bool IsWoman()
    {
        // Also keeps the indexing below from throwing on an empty name.
        if (_traits.Name.Length == 0)
            return _person.Next(2) == 0;
        // Drawn before the name is looked at, so that the stream moves one step for any name.
        var roll = _person.Next(5);
        // The last character is enough by itself; the first counts only on a roll of 0 or 1 out of
        // 0 to 4. 露米雅 ends in 雅 and is a woman at once, while 愛麗婕 only begins with a listed
        // character and needs the roll.
        return WomensNames.Contains(_traits.Name[^1]) || WomensNames.Contains(_traits.Name[0]) && roll < 2;
    }

    Clothes Dress(bool isWoman)
    {
        // Homes beyond the table wrap round: 9 takes row 1, and so does -1.
        var colors = HomeColors[Math.Abs(_traits.Home) % HomeColors.Length];
        // One in three wears the row's second half, which starts at index 3.
        var half = _outfit.Next(3) == 0 ? 3 : 0;
        var trim = _traits.Rarity switch { <= 2 => Palette.Hex(0xC78A55), 3 => Palette.Silver, _ => Palette.Gold };
        var (main, second, leather) = (Palette.Hex(colors[half]).Turned(_outfit.Next(-9, 10)), Palette.Hex(colors[half + 1]), Palette.Hex(colors[half + 2]));
        // Rarity 5 and up brings a cape, whatever the job asked for.
        Clothes As(Top top, Bottom bottom, Sleeve sleeve, Collar collar, Hat hat, bool cape) => new(top, bottom, sleeve, collar, hat, cape || _traits.Rarity >= 5, main, second, trim, leather);
        // The last arm serves Warrior and Any. Healers wear near-white with a touch of the home's
        // main colour, and that colour moves to Second, which is where Person looks for their
        // cape.
        return _traits.Job switch
        {
            Job.Archer => As(
                _outfit.Pick(Top.Vest, Top.Tunic, Top.Coat), isWoman ? _outfit.Pick(Bottom.Shorts, Bottom.Skirt) : Bottom.Trousers, _outfit.Pick(Sleeve.Fitted, Sleeve.Puffed, Sleeve.Bare),
                _outfit.Pick(Collar.Cape, Collar.Scarf, Collar.Cape), _outfit.Pick(Hat.Feather, Hat.Hood, Hat.None, Hat.Band), false),
            Job.Wizard => As(
                _outfit.Pick(Top.Robe, Top.Coat, Top.Robe), isWoman ? _outfit.Pick(Bottom.Gown, Bottom.Skirt) : Bottom.Gown, Sleeve.Wide,
                _outfit.Pick(Collar.Cape, Collar.High, Collar.Bow), _outfit.Pick(Hat.Witch, Hat.Witch, Hat.Goggles, Hat.Beret), _outfit.Next(2) == 0),
            Job.Healer => As(
                isWoman ? Top.Dress : Top.Robe, Bottom.Gown, _outfit.Pick(Sleeve.Wide, Sleeve.Puffed),
                _outfit.Pick(Collar.Cape, Collar.Bow, Collar.High), isWoman ? _outfit.Pick(Hat.Veil, Hat.Flower, Hat.Veil, Hat.Circlet) : _outfit.Pick(Hat.Circlet, Hat.Beret), false) with { Main = Palette.Hex(0xFFF6E8).Mix(main, 0.06f), Second = main },
            Job.Knight => As(
                Top.Plate, isWoman ? Bottom.Skirt : Bottom.Tassets, Sleeve.Plate,
                _outfit.Pick(Collar.High, Collar.Fur, Collar.Scarf), _outfit.Pick(Hat.Helm, Hat.Circlet, Hat.None), true),
            _ => As(
                _outfit.Pick(Top.Tunic, Top.Coat, Top.Plate, Top.Vest), isWoman ? _outfit.Pick(Bottom.Skirt, Bottom.Shorts) : Bottom.Trousers, _outfit.Pick(Sleeve.Fitted, Sleeve.Puffed, Sleeve.Bare),
                _outfit.Pick(Collar.Scarf, Collar.Fur, Collar.High, Collar.Open), isWoman ? _outfit.Pick(Hat.Ribbon, Hat.None, Hat.Band, Hat.Crown) : _outfit.Pick(Hat.Band, Hat.None, Hat.None), _outfit.Next(2) == 0),
        };
    }

    Creature Beast()
    {
        (string Sign, Creature Creature)[] signs =
            [("像", Creature.Golem), ("岩", Creature.Golem), ("石", Creature.Golem), ("龍", Creature.Dragon), ("狼", Creature.Wolf), ("犬", Creature.Wolf), ("蝠", Creature.Bat), ("鳥", Creature.Bat),
             ("菇", Creature.Mushroom), ("樹", Creature.Mushroom), ("靈", Creature.Ghost), ("魂", Creature.Ghost), ("萊姆", Creature.Slime), ("霧", Creature.Mist)];
        // The first sign found wins, so the order above decides for names with two: 岩龍 would be a
        // Golem, not a Dragon.
        foreach (var (sign, creature) in signs)
            if (_traits.Name.Contains(sign))
                return creature;
        // 1 to 8 is Mist to Dragon; None is left out.
        return (Creature)_person.Next(1, 9);
    }
}
