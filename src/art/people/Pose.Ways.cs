/*
 * Holds a table of fixed poses and the methods that choose one for a character by job, arm, mood
 * or the room in a picture. Stand gives a complete figure and the other poses are copies of it or
 * of one another, so what a pose leaves out comes down from its base, and changing a base moves
 * its descendants too. Static fields are set in the order they are written, so a pose must stand
 * below its base; otherwise the base is still null and the type fails to load. Choices with
 * several candidates go through Choose, which depends on the character's id.
 */
namespace Veylorn.Art;

// All ways to stand. An upper arm is about 75 long, a forearm 72; the shoulders are at (±53, 146), the hips at (±23, 292).
// The weight is on the right leg, unless both feet brace themselves.
sealed partial record Pose
{
    /// <summary>
    /// The base of the other poses, directly or through others. After the head's angle come turn,
    /// lean, elbow and hand on the left and then the right, knee and foot likewise, and the
    /// weapon's angle. New points should keep the limbs' lengths: here the left upper arm goes from
    /// (-53, 146) to (-96, 210), about 77, and the forearm on to (-92, 280), about 70. Negative
    /// Hips raise the right end, over the leg that carries the weight.
    /// </summary>
    public static readonly Pose Stand = new(-4, 0, default, At(-96, 210), At(-92, 280), At(98, 206), At(118, 264), At(-52, 408), At(-66, 528), At(18, 416), At(20, 538), 10)
        { Shoulders = 6, Hips = -9, Sway = 2, Chest = 0.4f, Look = 0.25f };

    /// <summary>
    /// The hand's X of -62 lies just within the 64 that Wider leaves alone. For a sturdy build the
    /// elbow goes from -122 to -137 while the hand stays at the waist; at -64 or beyond the hand
    /// would move out as well.
    /// </summary>
    static readonly Pose OnHip = Stand with { Head = 5, LeftElbow = At(-122, 190), LeftHand = At(-62, 230), Weapon = 16, Shoulders = 8, Hips = -11, Chest = -0.3f, Look = -0.3f };
    /// <summary>
    /// The left hand stays on the hip, as in OnHip. The right hand is above its elbow, 156 against
    /// 210, which brings the weapon up beside the shoulder.
    /// </summary>
    static readonly Pose Shouldered = OnHip with { Head = -6, RightElbow = At(108, 210), RightHand = At(92, 156), Weapon = 22, Look = 0.4f };
    /// <summary>
    /// At 188 the left hand would be hidden by a cape's collar, so Below lowers it to 214 for those
    /// who wear one.
    /// </summary>
    public static readonly Pose AtHeart = Stand with { Head = -7, LeftElbow = At(-100, 208), LeftHand = At(-26, 188), Weapon = 8, Hips = -10 };
    /// <summary>
    /// The left foot is at 500 and the right one still at Stand's 538, so the left is lifted in
    /// mid-step. Sway lets skirts and capes follow the walk.
    /// </summary>
    public static readonly Pose Strolling = Stand with
    {
        Head = 4, LeftElbow = At(-102, 202), LeftHand = At(-126, 264), LeftKnee = At(-58, 398), LeftFoot = At(-100, 500), RightKnee = At(28, 414), Weapon = 22, Sway = 8, Chest = 0.7f, Look = 0.5f,
    };

    /// <summary>Ready for whatever comes, with both feet on the ground.</summary>
    static readonly Pose Resolute = Stand with
    {
        Head = -4, LeftElbow = At(-106, 204), LeftHand = At(-112, 272), RightElbow = At(114, 194), RightHand = At(144, 232), Weapon = 32,
        LeftKnee = At(-54, 408), LeftFoot = At(-84, 528), RightKnee = At(46, 410), RightFoot = At(62, 534), Hips = -4, Chest = 0.6f, Look = 0.4f,
    };

    /// <summary>On guard at a gate.</summary>
    static readonly Pose Planted = Stand with
        { Head = 5, LeftElbow = At(-104, 208), LeftHand = At(-106, 262), RightElbow = At(116, 192), RightHand = At(146, 222), Weapon = 2, Chest = -0.3f, Look = -0.4f };

    /// <summary>Behind the shield, the weapon low.</summary>
    static readonly Pose Shielded = Resolute with
        { Head = 5, LeftElbow = At(-118, 184), LeftHand = At(-74, 196), RightElbow = At(116, 204), RightHand = At(142, 246), Weapon = 57, Hips = 4, Look = 0.6f };

    /// <summary>
    /// Light.Hand needs an open hand to light up, so Left has to be Grip.Open here.
    /// </summary>
    public static readonly Pose Spell = OnHip with { Head = 5, LeftElbow = At(-110, 204), LeftHand = At(-140, 150), Weapon = 12, Left = Grip.Open, Shows = Light.Hand, Look = -0.4f };
    /// <summary>
    /// Look stays at OnHip's -0.3, towards the side of the raised hand.
    /// </summary>
    public static readonly Pose Greeting = OnHip with { Head = 6, LeftElbow = At(-112, 186), LeftHand = At(-132, 116), Weapon = 10, Left = Grip.Open };

    /// <summary>
    /// Both hands are taken, so the weapon goes on the back. They lie near the middle, where Wider
    /// doesn't move them, so the palms stay together on a sturdy body while the elbows go out from
    /// 92 to 107.
    /// </summary>
    static readonly Pose Praying = AtHeart with { Head = 6, LeftElbow = At(-92, 212), LeftHand = At(-8, 186), RightElbow = At(92, 212), RightHand = At(12, 188), Carried = Carried.OnBack };

    /// <summary>Hands behind the head: nothing to worry about.</summary>
    static readonly Pose Carefree = Strolling with
        { Head = -7, LeftElbow = At(-134, 84), LeftHand = At(-66, 14), RightElbow = At(134, 90), RightHand = At(66, 18), Carried = Carried.OnBack, Shoulders = 8, Hips = -10 };

    /// <summary>Both hands hold the weapon before the body.</summary>
    public static readonly Pose Guard = Resolute with { Head = 3, RightElbow = At(104, 208), RightHand = At(54, 214), LeftElbow = At(-84, 214), Weapon = 34, Left = Grip.Weapon };

    /// <summary>
    /// Chest and Look turn as far to the left as each other, along with the arm. Change their signs
    /// together with the hand's side.
    /// </summary>
    public static readonly Pose Pointing = OnHip with { Head = -4, LeftElbow = At(-118, 170), LeftHand = At(-182, 142), Left = Grip.Pointing, Chest = -0.7f, Look = -0.7f };

    /// <summary>An open hand shows the way in.</summary>
    public static readonly Pose Offering = AtHeart with { Head = 5, LeftElbow = At(-110, 208), LeftHand = At(-170, 202), Left = Grip.Open, RightElbow = At(92, 212), RightHand = At(26, 196), Carried = Carried.OnBack, Chest = -0.4f, Look = 0.3f };

    /// <summary>Lifts something up on the right that the screen shows over the open hand.</summary>
    public static readonly Pose Presenting = OnHip with
        { Head = 5, RightElbow = At(124, 176), RightHand = At(192, 136), Right = Grip.Open, Carried = Carried.Nowhere, Chest = 0.7f, Look = 0.9f, Mood = Mood.Glad };

    /// <summary>Bends forward to somebody on the right.</summary>
    public static readonly Pose Leaning = Stand with
    {
        Head = 10, LeftElbow = At(-128, 196), LeftHand = At(-92, 246), RightElbow = At(78, 216), RightHand = At(40, 262), Carried = Carried.OnBack, Shoulders = 17, Hips = 12, Sway = 10, Chest = 0.8f, Look = 0.8f,
        LeftKnee = At(-70, 414), LeftFoot = At(-84, 536), RightKnee = At(-22, 414), RightFoot = At(-20, 538),
    };

    /// <summary>On a barrel, with the feet off the ground.</summary>
    public static readonly Pose Sitting = Stand with
    {
        LeftElbow = At(-96, 212), LeftHand = At(-62, 278), RightElbow = At(98, 206), RightHand = At(122, 256), Weapon = 24, IsSitting = true, Shoulders = 5, Hips = -3,
        LeftKnee = At(-50, 334), LeftFoot = At(-62, 446), RightKnee = At(46, 330), RightFoot = At(30, 452),
    };

    /// <summary>
    /// Its glad mood and the left foot lifted to 498 pass on to Welcome, and the foot from there to
    /// Bless.
    /// </summary>
    public static readonly Pose Cheer = Stand with
    {
        Head = 6, Mood = Mood.Glad, LeftElbow = At(-112, 116), LeftHand = At(-124, 44), RightElbow = At(108, 206), RightHand = At(128, 148), Weapon = 22, Shoulders = 9, Hips = -9, Sway = -5,
        LeftKnee = At(-52, 402), LeftFoot = At(-92, 498), RightKnee = At(16, 414),
    };
    /// <summary>
    /// Both hands are open, so neither can hold the weapon. Bless inherits this, which is why a
    /// healer's staff is on the back there.
    /// </summary>
    static readonly Pose Welcome = Cheer with
    {
        Head = -5, LeftElbow = At(-116, 182), LeftHand = At(-172, 134), RightElbow = At(116, 182), RightHand = At(172, 140), Left = Grip.Open, Right = Grip.Open, Carried = Carried.OnBack, Shoulders = 2, Hips = -6,
    };
    /// <summary>
    /// The forearms cross: the left hand ends at X 26 and the right one at -44. Under a cape both
    /// heights, 212 and 190, become 214. Those who stand like this at ease need the mood set back
    /// to Own, as OwnOf does.
    /// </summary>
    static readonly Pose Folded = Stand with
        { Head = -3, Mood = Mood.Cross, LeftElbow = At(-84, 214), LeftHand = At(26, 212), RightElbow = At(84, 208), RightHand = At(-44, 190), Carried = Carried.OnBack, Shoulders = 3, Hips = -10, Chest = -0.4f, Look = -0.5f };
    /// <summary>
    /// Built on Resolute for its two braced feet; the zeros take away the slant and turn that it
    /// would bring along. The hands at ±60 stay at the waist when Wider moves the elbows from ±120
    /// to ±135.
    /// </summary>
    static readonly Pose HandsOnHips = Resolute with
        { Head = 5, Mood = Mood.Cross, LeftElbow = At(-120, 196), LeftHand = At(-60, 238), RightElbow = At(120, 200), RightHand = At(60, 240), Carried = Carried.OnBack, Shoulders = 0, Hips = 0, Chest = 0, Look = 0.3f };
    /// <summary>
    /// The right foot is at 510 and the left at 530, so here the left leg carries the weight,
    /// unlike in Stand. The shadow goes by the lower foot.
    /// </summary>
    static readonly Pose Startle = Stand with
    {
        Head = -7, Mood = Mood.Startled, LeftElbow = At(-106, 200), LeftHand = At(-128, 128), RightElbow = At(104, 194), RightHand = At(130, 122), Left = Grip.Open, Right = Grip.Open, Carried = Carried.OnBack,
        Shoulders = -9, Hips = -9, Sway = -10, LeftKnee = At(0, 414), LeftFoot = At(-34, 530), RightKnee = At(58, 402), RightFoot = At(94, 510),
    };
    /// <summary>
    /// Lean brings the whole figure down by 16, so the feet are drawn that much higher to stay on
    /// the ground: 520 + 16 = 536, close to Stand's 538. Change Lean and the feet together.
    /// </summary>
    static readonly Pose Sorrow = Stand with
    {
        Head = 9, Lean = At(0, 16), Mood = Mood.Sad, LeftElbow = At(-78, 218), LeftHand = At(-12, 270), RightElbow = At(80, 220), RightHand = At(14, 276), Carried = Carried.OnBack,
        Shoulders = 3, Hips = 0, LeftKnee = At(-22, 408), LeftFoot = At(-34, 518), RightKnee = At(20, 410), RightFoot = At(26, 520),
    };

    /// <summary>Bent knees, weapon forward.</summary>
    public static readonly Pose Ready = Resolute with
    {
        Head = 5, Mood = Mood.Bold, LeftElbow = At(-116, 192), LeftHand = At(-76, 238), RightElbow = At(106, 208), RightHand = At(146, 226), Weapon = 34,
        LeftKnee = At(-74, 398), LeftFoot = At(-104, 520), RightKnee = At(58, 400), RightFoot = At(70, 532), Shoulders = 9, Hips = 4, Sway = 8, Chest = 0.7f, Look = 0.5f,
    };
    /// <summary>
    /// The second moment of a blow: the hand is beside the head and the weapon tilts back to -24.
    /// Legs and the bold mood stay those of Ready, so only the upper body seems to move between the
    /// two.
    /// </summary>
    public static readonly Pose Raise = Ready with
        { Head = -6, LeftElbow = At(-112, 200), LeftHand = At(-106, 270), RightElbow = At(106, 96), RightHand = At(104, 20), Weapon = -24, Shoulders = -9, Hips = -6, Sway = -6, Chest = -0.4f, Look = 0.6f };
    /// <summary>
    /// The weapon has come from -24 in Raise to 64, a swing of 88 degrees, and Light.Trail shows
    /// that way. Poses built on this one inherit the trail and the wide stride, so those without a
    /// swing must set Shows themselves.
    /// </summary>
    public static readonly Pose Strike = Ready with
    {
        Head = 9, LeftElbow = At(-124, 184), LeftHand = At(-150, 240), RightElbow = At(118, 148), RightHand = At(178, 130), Weapon = 64, Shoulders = 15, Hips = 9, Sway = 16, Chest = 1, Look = 0.7f,
        LeftKnee = At(-96, 392), LeftFoot = At(-164, 502), RightKnee = At(52, 392), RightFoot = At(62, 530), Shows = Light.Trail,
    };
    /// <summary>
    /// The swing goes on by 78 degrees to 142, down to the right. The trail and the legs are still
    /// those of Strike.
    /// </summary>
    public static readonly Pose Follow = Strike with { Head = 12, RightElbow = At(98, 216), RightHand = At(140, 272), Weapon = 142, Shoulders = 18, Lean = At(8, 8) };

    /// <summary>
    /// The bow stands nearly upright at -4 while the arm reaches to the right. Pull matters to
    /// AttackOf too, which takes a part of it for the moment before the shot.
    /// </summary>
    static readonly Pose Shoot = Strike with
        { Head = 4, RightElbow = At(112, 134), RightHand = At(172, 122), LeftElbow = At(-104, 150), Left = Grip.Weapon, Weapon = -4, Pull = 160, Shoulders = -3, Hips = 2, Sway = 4, Shows = Light.None, Look = 0.9f };
    /// <summary>
    /// Weapon goes from the bow's upright -4 to 86, almost level. The left hand lets go of what it
    /// held in Shoot, so it gets a grip and a place of its own.
    /// </summary>
    static readonly Pose Aim = Shoot with { RightHand = At(160, 144), Weapon = 86, LeftElbow = At(-116, 196), LeftHand = At(-64, 236), Left = Grip.Loose };
    /// <summary>
    /// Light.Head lights the weapon's head, so the weapon must stay in hand. The bold mood comes
    /// from Ready; OwnOf and GrandOf replace it for calmer pictures.
    /// </summary>
    static readonly Pose Cast = Ready with
    {
        Head = -5, RightElbow = At(116, 132), RightHand = At(140, 66), Weapon = 16, LeftElbow = At(-118, 170), LeftHand = At(-180, 146), Left = Grip.Open, Shows = Light.Head, IsWindy = true,
        Shoulders = -6, Hips = 4, Chest = 0.2f,
    };
    /// <summary>
    /// Sets the mood back to Own, since Welcome brings Cheer's glad one. Light comes from both open
    /// hands, as the weapon is on the back.
    /// </summary>
    static readonly Pose Bless = Welcome with
        { Head = 4, Mood = Mood.Own, LeftElbow = At(-112, 194), LeftHand = At(-148, 134), RightElbow = At(112, 194), RightHand = At(148, 138), Shows = Light.Hand, IsWindy = true };
    /// <summary>
    /// The trail is turned off because a thrust doesn't swing. The left hand at -34 stays before
    /// the body on a sturdy build.
    /// </summary>
    static readonly Pose Thrust = Strike with { RightElbow = At(84, 216), RightHand = At(136, 206), Weapon = 76, LeftElbow = At(-88, 208), LeftHand = At(-34, 224), Shows = Light.None };
    /// <summary>
    /// The elbow is still Strike's (118, 148), so the fist at (184, 152) makes a nearly level arm
    /// at the height of the shoulder.
    /// </summary>
    static readonly Pose Punch = Strike with { RightHand = At(184, 152), Weapon = 74, LeftElbow = At(-108, 204), LeftHand = At(-58, 168), Shows = Light.None };

    /// <summary>
    /// Wind and the bold mood suit a painting; OwnOf takes both away before somebody talks like
    /// this.
    /// </summary>
    static readonly Pose Aloft = Ready with
        { Head = -5, RightElbow = At(116, 128), RightHand = At(140, 62), LeftElbow = At(-120, 194), LeftHand = At(-62, 236), Weapon = 16, IsWindy = true, Shoulders = -7, Hips = -4 };
    /// <summary>
    /// OwnOf turns the weapon from 44 to 14 for knights at ease, so that it stays clear of
    /// neighbours.
    /// </summary>
    static readonly Pose Onward = Ready with { Head = 6, LeftElbow = At(-118, 186), LeftHand = At(-148, 246), RightElbow = At(116, 188), RightHand = At(166, 166), Weapon = 44, IsWindy = true };

    /// <summary>The ways to stand at ease; each character has their own. They talk like this, so no arrow or spear points at a neighbour.</summary>
    public static Pose OwnOf(CharacterRecipe who) => Choose(who, "pose", who.Job switch
    {
        Job.Wizard => [Stand, Spell, Guard, OnHip, Folded with { Mood = Mood.Own }, Cast with { Mood = Mood.Own }],
        Job.Healer => [AtHeart, Spell, Guard, Praying, Greeting],
        Job.Knight => [Resolute, Planted, Onward with { Mood = Mood.Own, IsWindy = false, Weapon = 14 }, Shouldered, Shielded with { Weapon = 8 }],
        Job.Archer => [OnHip, Strolling, Resolute, Carefree, Planted],
        _ => [OnHip, Shouldered, Resolute, Strolling, Guard, Carefree, Folded with { Mood = Mood.Own }, Aloft with { Mood = Mood.Own, IsWindy = false }],
    });

    /// <summary>For pictures that end beside the shoulders: nothing reaches out of them, or one would see half a weapon.</summary>
    public static Pose CloseOf(CharacterRecipe who) =>
        Choose(who, "close", [Stand, AtHeart, Praying, Folded with { Mood = Mood.Own }, Stand with { Head = 5, Look = -0.4f }]) with { Carried = Carried.Nowhere };

    /// <summary>
    /// The same from head to foot, with room for what can be held upright, and for a knight's shield before the chest. A staff's wings
    /// would reach the mouth, so it is held lower.
    /// </summary>
    public static Pose NarrowOf(CharacterRecipe who) => who.Arm is Arm.Axe or Arm.Shield or Arm.Pistol or Arm.Fist or Arm.None ? CloseOf(who)
        : Choose(who, "narrow", who.Job == Job.Knight ? [AtHeart, AtHeart with { Head = 5, Look = -0.4f }] : [Stand, AtHeart, Stand with { Head = 5, Look = -0.4f }])
            with { RightElbow = At(94, 206), RightHand = At(who.Build == Build.Sturdy ? 67 : 82, who.Arm == Arm.Staff ? 296 : 270), Weapon = 0 };

    /// <summary>As one would want to be painted.</summary>
    public static Pose GrandOf(CharacterRecipe who) => who.Arm switch
    {
        Arm.Bow or Arm.Wand or Arm.Staff => ActionOf(who) with { Mood = Mood.Own },
        Arm.Pistol or Arm.Rifle => Aloft with { RightElbow = At(118, 192), RightHand = At(122, 118), Weapon = 12 },
        _ => Choose(who, "grand", [Aloft, Onward]),
    };

    /// <summary>Somebody on a poster, who has good news on the drawing's left.</summary>
    public static Pose Announcing(CharacterRecipe who) => who.Creature != Creature.None ? Ready : Choose(who, "news", [Cheer, Welcome, Pointing with { Mood = Mood.Glad }]);

    /// <summary>An attack in four moments: before it, drawn back, at its height, and after it.</summary>
    public static Pose[] AttackOf(CharacterRecipe who)
    {
        // One of the shared poses, unchanged, which the comparison below relies on.
        var height = ActionOf(who);
        // Records compare by value, so this asks whether the arm has the usual blow, which has
        // drawn poses for each moment. The others get theirs from the height itself: lean back,
        // then forward. For a bow, Pull goes 96, 160, 0 and the head from 4 to 10, and the left
        // hand opens to let go of the string. Elsewhere than at the height, light is put out only
        // in the second moment.
        return height == Strike ? [Ready, Raise, Strike, Follow]
            : [Ready, height with { Lean = At(-12, 2), Pull = height.Pull * 0.6f, Shows = Light.None }, height, height with { Lean = At(12, 6), Head = height.Head + 6, Pull = 0, Left = Grip.Open }];
    }

    /// <summary>In the midst of what one's job does in battle.</summary>
    public static Pose ActionOf(CharacterRecipe who) => who.Arm switch
    {
        Arm.Bow => Shoot,
        Arm.Pistol or Arm.Rifle => Aim,
        Arm.Wand or Arm.Staff => who.Job == Job.Healer ? Bless : Cast,
        Arm.Spear or Arm.Shield => Thrust,
        Arm.Fist or Arm.None => Punch,
        _ => Strike,
    };

    /// <summary>
    /// Startle and Sorrow are the same for everyone, and Bold has one candidate; Glad and Cross
    /// vary by character. Own falls to the last case, so the lists in OwnOf must hold poses whose
    /// mood is Own, or an ordinary figure would show another feeling.
    /// </summary>
    public static Pose InMood(CharacterRecipe who, Mood mood) => mood switch
    {
        Mood.Glad => Choose(who, "glad", [Cheer, Welcome]),
        Mood.Bold => Choose(who, "bold", [Ready]),
        Mood.Cross => Choose(who, "cross", [Folded, HandsOnHips]),
        Mood.Startled => Startle,
        Mood.Sad => Sorrow,
        _ => OwnOf(who),
    };

    /// <summary>
    /// The generator is seeded from the label and the id alone, so a character keeps their pose
    /// from picture to picture without storing it. A separate label gives each occasion its own
    /// draw. Renaming a label, or adding, removing or reordering candidates, can give existing
    /// characters another pose.
    /// </summary>
    static Pose Choose(CharacterRecipe who, string what, Pose[] poses) => new Random(Chance.Seed($"{what} {who.Id}")).Pick<Pose>(poses);
}
