// The live configuration names the purchase pipeline by this namespace; the game's own code does without it.
global using NewIAP;
