using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Everything that one can see of a character. Each of their pictures is drawn from it, and their model is built from it.</summary>
public sealed record CharacterRecipe(
    int Id, Job Job, Arm Arm, int Rarity, int Home, Sex Sex, Build Build, Face Face, Hair Hair, Clothes Clothes, Creature Creature, string? Thing = null, bool IsBoss = false)
{
    public (SKColor Main, SKColor Trim) Weapon { get; init; }
    public (SKColor Main, SKColor Trim) Shield { get; init; }

    public static CharacterRecipe Of(int id, CharacterTraits? traits) => new Casting(id, traits).Recipe();

    /// <summary>The same one, coloured by the light around them.</summary>
    public CharacterRecipe Under(SKColor light) => this with
    {
        Face = Face with { Skin = Face.Skin.Under(light) },
        Hair = Hair with { Color = Hair.Color.Under(light) },
        Clothes = Clothes with { Main = Clothes.Main.Under(light), Second = Clothes.Second.Under(light), Trim = Clothes.Trim.Under(light), Leather = Clothes.Leather.Under(light) },
        Weapon = (Weapon.Main.Under(light), Weapon.Trim.Under(light)),
        Shield = (Shield.Main.Under(light), Shield.Trim.Under(light)),
    };
}

/// <param name="MouthWidth">1 is usual.</param>
public sealed record Face(
    SKColor Skin, Age Age, Chin Chin, EyeShape Eyes, SKColor EyeColor, BrowShape Brows, NoseShape Nose, MouthShape Mouth, float MouthWidth, FaceMark Mark, EarShape Ears);

public sealed record Hair(Fringe Fringe, HairShape Shape, SKColor Color, bool HasTuft);

/// <param name="Main">The largest piece's colour.</param>
/// <param name="Second">Trousers, linings, sleeves.</param>
/// <param name="Trim">Edges, buckles and buttons: metal by rarity.</param>
public sealed record Clothes(Top Top, Bottom Bottom, Sleeve Sleeve, Collar Collar, Hat Hat, bool HasCape, SKColor Main, SKColor Second, SKColor Trim, SKColor Leather);

public enum Sex { Man, Woman }
public enum Build { Child, Slim, Usual, Sturdy }
public enum Age { Child, Young, Grown, Old }
public enum Chin { Round, Pointed, Long, Broad }
public enum EyeShape { Round, Keen, Gentle, Calm, Wide, Narrow, Button, Closed }
public enum BrowShape { Soft, Straight, Bold, Raised, Bushy }
public enum NoseShape { Dot, Button, Pointed, Long, Broad }
public enum MouthShape { Smile, Open, Grin, Small, Smirk, Cat, Firm }
public enum FaceMark { None, Freckles, Glasses, Scar, Mole, Beard, Moustache, Paint, Patch }
public enum EarShape { Round, Pointed, Fox, Horns }
public enum Fringe { Swept, Parted, Straight, Wild, Curtain, Side, Tousled, High }
public enum HairShape { Short, Spiky, Bob, Long, Waves, Ponytail, Twintails, Braid, Buns, Curls, LowTail, Crop }
public enum Top { Tunic, Vest, Coat, Plate, Dress, Robe }
public enum Bottom { Trousers, Shorts, Skirt, Gown, Tassets }
public enum Sleeve { Fitted, Puffed, Wide, Plate, Bare }
public enum Collar { Open, High, Scarf, Fur, Bow, Cape }
public enum Hat { None, Witch, Hood, Feather, Veil, Circlet, Helm, Ribbon, Flower, Goggles, Band, Beret, Crown }

/// <summary>What is no person at all.</summary>
public enum Creature { None, Mist, Golem, Slime, Bat, Mushroom, Ghost, Wolf, Dragon }
