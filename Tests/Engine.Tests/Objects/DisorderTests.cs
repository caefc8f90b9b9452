/*
 * Torments the engine with random changes made from inside its own hooks. For each seed a scene of
 * Rascals is played for 30 frames. Every hook checks its place in the component's life, notes it
 * in flags and then may play a prank on any Rascal, which can set off further hooks before it
 * returns. Faults are gathered in a static list and reported after each frame and once the game
 * has ended.
 */
using System.Collections;

namespace Engine.Tests;

/// <summary>Hooks that do anything to any object, at any moment. Every component still has to live through its hooks in their order.</summary>
[Collection("Engine")]
public sealed class DisorderTests
{
    [Fact]
    public void Whatever_hooks_do_every_component_lives_an_orderly_life()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            // Has to come before the game starts, because the Rascals of the scene enter the list
            // in their constructors and clearing it later would lose them.
            Rascal.Begin(seed);
            using (var game = Headless.Start("Yard", content: new TextSource(("Scenes/Yard", "<scene><Rascal><Rascal/></Rascal><Rascal active=\"false\"/></scene>"))))
            {
                for (var frame = 0; frame < 30; frame++)
                {
                    game.Step();
                    Rascal.CheckAll();
                }
            }
            // Runs after the game is disposed of, when each Rascal must have been switched off and
            // those created also destroyed.
            Rascal.CheckEnd();
        }
    }

    internal sealed class Rascal : Component
    {
        /// <summary>
        /// Holds destroyed Rascals too, so pranks also strike objects that are gone.
        /// </summary>
        private static readonly List<Rascal> All = [];
        private static readonly List<string> Faults = [];
        private static Random random = new(0);
        private static int seed, pranks;

        private bool isCreated, isEnabled, isStarted, isDestroyed;

        public Rascal() => All.Add(this);

        /// <summary>
        /// The number of pranks depends on the seed: seed 0 gets 100, seed 6 gets 700, seed 7 gets
        /// 100 again. The same seed gives the same random numbers.
        /// </summary>
        public static void Begin(int with)
        {
            (seed, random, pranks) = (with, new Random(with), 100 + with % 7 * 100);
            All.Clear();
        }

        public static void CheckAll()
        {
            foreach (var one in All)
                one.Expect(one.isEnabled == (one.Exists() && one.IsActiveAndEnabled && one.Object.Scene != Scene.None), "on or off against its object");
            Tell();
        }

        public static void CheckEnd()
        {
            // A Rascal whose object was never active may never have been created, and then it must
            // not hear OnDestroy either.
            foreach (var one in All)
                one.Expect(!one.isEnabled && one.isDestroyed == one.isCreated, "not ended");
            Tell();
        }

        protected override void OnCreate()
        {
            Expect(!isCreated, "created twice");
            isCreated = true;
            PlayPrank();
            // Checked after the prank, which may have switched this object off and on: OnEnable
            // has to wait until OnCreate has returned.
            Expect(!isEnabled, "enabled before it was created");
        }

        protected override void OnEnable()
        {
            Expect(isCreated && !isEnabled && !isDestroyed, "enabled out of turn");
            // Set before the prank, as that may disable this component at once, and OnDisable
            // expects the flag.
            isEnabled = true;
            PlayPrank();
        }

        protected override void OnStart()
        {
            Expect(isEnabled && !isStarted, "started out of turn");
            isStarted = true;
            PlayPrank();
        }

        protected override void OnUpdate()
        {
            Expect(isEnabled && isStarted, "updated out of turn");
            PlayPrank();
        }

        protected override void OnDisable()
        {
            Expect(isEnabled, "disabled out of turn");
            isEnabled = false;
            PlayPrank();
        }

        protected override void OnDestroy()
        {
            Expect(isCreated && !isEnabled && !isDestroyed, "destroyed out of turn");
            isDestroyed = true;
            PlayPrank();
        }

        private static void PlayPrank()
        {
            // One call in three does nothing and costs nothing.
            if (pranks <= 0 || random.Next(3) == 0)
                return;

            // Taken off before the prank acts, since its hooks come back here. The number left
            // thus bounds how deep the calls can nest.
            pranks--;
            var (one, other) = (All[random.Next(All.Count)], All[random.Next(All.Count)]);
            switch (random.Next(11))
            {
                case 0:
                case 1:
                    one.Object.SetActive(!one.Object.ActiveSelf);
                    break;
                case 2:
                    one.Enabled = !one.Enabled;
                    break;
                case 3:
                    Objects.Destroy(one.Object);
                    break;
                case 4:
                    Objects.Destroy(one);
                    break;
                case 5:
                    one.Object.Add<Rascal>();
                    break;
                case 6:
                    new SceneObject("new", one.Transform).Add<Rascal>();
                    break;
                // A copy brings its children along, so copies could multiply. The limit of 1000
                // keeps the yard small; beyond it this case does nothing.
                case 7 when one.Exists() && All.Count < 1000:
                    Objects.Copy(one, random.Next(2) == 0 ? null : other.Transform);
                    break;
                // Keeps an object from being hung below itself or its own descendants, which would
                // close a ring of parents.
                case 8 when !IsBelow(other.Transform, one.Transform):
                    one.Transform.SetParent(random.Next(3) == 0 ? null : other.Transform);
                    break;
                case 9 when one.Exists() && one.Object.ActiveInHierarchy:
                    one.Run(one.Wander());
                    break;
                // A quarter of these draws load the scene anew, and the rest fall to the plain
                // case 10 below.
                case 10 when random.Next(4) == 0:
                    Scenes.Load("Yard", additive: random.Next(2) == 0);
                    break;
                case 10:
                    Objects.KeepAcrossScenes(one.Object);
                    break;
            }
        }

        private IEnumerator Wander()
        {
            for (var i = 0; i < 10; i++)
            {
                // Asks only for an active object, not an enabled component, as routines run on
                // when just the component is off.
                Expect(this.Exists() && Object.ActiveInHierarchy, "runs on while it is off or gone");
                PlayPrank();
                yield return random.Next(2) == 0 ? null : Wait.EndOfFrame;
            }
        }

        /// <summary>
        /// Also true when both are the same, and false when the walk passes the root.
        /// </summary>
        private static bool IsBelow(Transform? at, Transform above)
        {
            while (at != null && at != above)
                at = at.Parent;
            return at != null;
        }

        private static void Tell() => Assert.True(Faults.Count == 0, $"seed {seed}: {string.Join(", ", Faults.Take(5))}");

        private void Expect(bool isRight, string fault)
        {
            // Faults are noted, not thrown, so that the hook goes on and Tell can fail the test
            // outside the engine. The number counts from the first Rascal of the seed.
            if (!isRight)
                Faults.Add($"{InstanceId - All[0].InstanceId} {fault}");
        }
    }
}
