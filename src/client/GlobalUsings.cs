// The game's own names come first where a system type has the same one.
global using System.Numerics;
global using RMQ;
global using tbx;
global using util;
global using wrap;
global using yxMobile;
global using zq3d;
global using Log = Engine.Log;
global using Quaternion = System.Numerics.Quaternion;
global using Random = wrap.Random;
global using Texture = Engine.Texture;
